import { type ReactNode, useEffect, useState } from 'react';
import { useLatest } from '#/core/hooks/useLatest';
import { usePalette } from '#/core/store';
import type { TextVariant } from '#/core/theme';
import { Collapsible } from '#/ui';
import { CreatorsCollapsibleStyles } from './CreatorsCollapsibleStyles';

type CreatorsCollapsibleProps = {
  title: string;
  children?: ReactNode;
  /** Open at first. */
  expanded?: boolean;
  titleVariant?: TextVariant;
  /** Called on every opening and closing, and on mount for a section that starts open. */
  callback?: (isOpen: boolean) => void;
};

/** The rounded card of a gig page's section. It has a top margin; its parent sets the side margins. */
export function CreatorsCollapsible({
  title,
  children,
  expanded = true,
  titleVariant = 'textBold12',
  callback,
}: CreatorsCollapsibleProps) {
  const styles = CreatorsCollapsibleStyles(usePalette());
  const [isOpen, setOpen] = useState(expanded);
  const latest = useLatest(callback);

  useEffect(() => {
    if (!expanded) return;
    setOpen(true);
    latest.current?.(true);
  }, [expanded, latest]);

  function toggle() {
    setOpen(!isOpen);
    callback?.(!isOpen);
  }

  return (
    <Collapsible
      title={title}
      isExpanded={isOpen}
      callback={toggle}
      titleVariant={titleVariant}
      expandedTitleVariant={titleVariant}
      isUpperCase={false}
      isAnimatedTitle={false}
      containerStyle={styles.card}
    >
      {children}
    </Collapsible>
  );
}
