/*
 * Shows the debug facts and, below them, one section of tappable rows for each group that
 * debugActionsOf returns. Group names become section titles and action names become row titles.
 */
import { useRef } from 'react';
import { useBuildContext } from '@/router';
import { SettingsListItem } from '@/shared/presentation/settings_list_item';
import { useProviderRef } from '@/state/react';
import { SettingsPage } from '../settings_page';
import { SettingsSection } from '../settings_section';
import { debugActionsOf } from './debug_actions';
import { DebugFacts } from './debug_facts';

/** For the staff, so it is only in English. */
export function DebugPage() {
  const context = useBuildContext();
  const ref = useProviderRef();
  const versions = useRef<HTMLDivElement>(null);
  // This runs during render, when versions.current is still null the first time. DebugFacts
  // attaches the element afterwards, so an action can read it when tapped.
  const sections = Object.entries(debugActionsOf(context, ref, versions));
  return (
    <SettingsPage title="Debug">
      <DebugFacts ref={versions} />
      {sections.map(([title, actions]) => (
        <SettingsSection key={title} title={title}>
          {Object.entries(actions).map(([name, action]) => (
            <SettingsListItem key={name} title={name} onTap={action} />
          ))}
        </SettingsSection>
      ))}
    </SettingsPage>
  );
}
