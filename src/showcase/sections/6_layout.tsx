import { assets } from '@/gen/assets';
import { AppBackgroundContainer } from '@/shared/presentation/layout/app_background_container';
import { AppCard } from '@/shared/presentation/layout/app_card';
import { AppCenteredGridView } from '@/shared/presentation/layout/app_centered_grid_view';
import { AppCircularProgressIndicator } from '@/shared/presentation/layout/app_circular_progress_indicator';
import { AppHeadline } from '@/shared/presentation/layout/app_headline';
import { AppOutlinedText } from '@/shared/presentation/layout/app_outlined_text';
import { AppPageView, usePageController } from '@/shared/presentation/layout/app_page_view';
import { AppRequiredIcon } from '@/shared/presentation/layout/app_required_icon';
import { AppShimmer } from '@/shared/presentation/layout/app_shimmer';
import { AppSizedBox } from '@/shared/presentation/layout/app_sized_box';
import { CustomPageIndicator } from '@/shared/presentation/layout/custom_page_indicator';
import { DecoratedTabBar } from '@/shared/presentation/layout/decorated_tab_bar';
import { SeparatedColumn, SeparatedRow } from '@/shared/presentation/layout/separated';
import { s } from '@/shared/themes/scale';
import { Specimen } from '../specimen';

export const title = 'Layout';

const line = <hr style={{ border: 0, borderTop: '1px solid var(--border-divider)' }} />;

export function Section() {
  const controller = usePageController();
  return (
    <>
      <Specimen name="AppHeadline, AppRequiredIcon">
        <AppHeadline title="Prompt" guideText="Words that describe the picture, best first." />
        <AppRequiredIcon size={s(14)} />
      </Specimen>
      <Specimen name="AppCard">
        <AppBackgroundContainer>
          <div style={{ display: 'flex', gap: 12, padding: '16px 0' }}>
            <AppCard hasShadow>With a shadow</AppCard>
            <AppCard hasShadow={false}>Without</AppCard>
          </div>
        </AppBackgroundContainer>
      </Specimen>
      <Specimen name="AppOutlinedText">
        {[assets.imageSize.size1, assets.invite.diamondBackground].map((picture) => (
          <div key={picture} style={{ padding: 16, background: `url(${picture}) center / cover` }}>
            <AppOutlinedText text="Over any picture" />
          </div>
        ))}
      </Specimen>
      <Specimen name="AppCircularProgressIndicator">
        <AppCircularProgressIndicator radius={12} strokeWidth={4} />
        <AppCircularProgressIndicator radius={18} strokeWidth={5} />
      </Specimen>
      <Specimen name="AppShimmer">
        <AppShimmer shape="circle" height={56} width={56} />
        <AppShimmer shape="rect" height={56} width={220} />
      </Specimen>
      <Specimen name="AppCenteredGridView">
        {[3, 4].map((count) => (
          <div key={count} style={{ width: '100%' }}>
            <AppCenteredGridView shape="square">
              {Array.from({ length: count }, (_, index) => `${index + 1}`).map((name) => (
                <AppCard key={name} hasShadow={false}>
                  {name}
                </AppCard>
              ))}
            </AppCenteredGridView>
          </div>
        ))}
      </Specimen>
      <Specimen name="SeparatedColumn">
        <div style={{ width: '100%' }}>
          <SeparatedColumn separator={line}>
            <p>First</p>
            <p>Second</p>
            <p>Third</p>
          </SeparatedColumn>
        </div>
      </Specimen>
      <Specimen name="SeparatedRow, AppSizedBox">
        <SeparatedRow separator={<AppSizedBox width={32} />}>
          <p>Left</p>
          <p>Middle</p>
          <p>Right</p>
        </SeparatedRow>
      </Specimen>
      <Specimen name="DecoratedTabBar">
        <div style={{ width: '100%', height: 96, overflow: 'auto' }}>
          <DecoratedTabBar>Scrolls away</DecoratedTabBar>
          <DecoratedTabBar isSticky>Stays at the top</DecoratedTabBar>
          <AppSizedBox height={160} />
        </div>
      </Specimen>
      <Specimen name="AppPageView, CustomPageIndicator">
        <div style={{ width: '100%', height: 120 }}>
          <AppPageView controller={controller}>
            {['#f0e1f6', '#d9b5e9', '#c084db'].map((color) => (
              <div key={color} style={{ height: '100%', background: color }} />
            ))}
          </AppPageView>
        </div>
        <CustomPageIndicator controller={controller} count={3} dotSize={12} spacing={4} />
      </Specimen>
    </>
  );
}
