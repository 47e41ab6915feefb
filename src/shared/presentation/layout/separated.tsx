import { Children, type CSSProperties, Fragment, type ReactNode } from 'react';

interface Props {
  readonly separator: ReactNode;
  readonly crossAxisAlignment?: CSSProperties['alignItems'];
  readonly children: ReactNode;
}

function withSeparators(children: ReactNode, separator: ReactNode): ReactNode {
  return Children.toArray(children).map((child, index) => (
    // biome-ignore lint/suspicious/noArrayIndexKey: the child keeps its own key inside
    <Fragment key={index}>
      {index > 0 && separator}
      {child}
    </Fragment>
  ));
}

/** Children below each other, with a separator between them. */
export function SeparatedColumn({ separator, crossAxisAlignment = 'stretch', children }: Props) {
  return (
    <div style={{ display: 'flex', flexDirection: 'column', alignItems: crossAxisAlignment }}>
      {withSeparators(children, separator)}
    </div>
  );
}

interface RowProps extends Props {
  readonly mainAxisAlignment?: CSSProperties['justifyContent'];
}

/** Children side by side, with a separator between them. */
export function SeparatedRow(props: RowProps) {
  const { separator, crossAxisAlignment = 'start', mainAxisAlignment, children } = props;
  return (
    <div
      style={{
        display: 'flex',
        alignItems: crossAxisAlignment,
        justifyContent: mainAxisAlignment,
      }}
    >
      {withSeparators(children, separator)}
    </div>
  );
}
