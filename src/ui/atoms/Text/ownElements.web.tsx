import {
  Children,
  cloneElement,
  Fragment,
  isValidElement,
  type PropsWithChildren,
  type ReactNode,
} from 'react';

const isText = (each: ReactNode) => typeof each === 'string' || typeof each === 'number';

/**
 * A browser that translates the page replaces each text by an element. React could then neither change nor remove a text
 * that has siblings, so such texts get elements of their own.
 */
export function ownElements(children: ReactNode): ReactNode {
  if (isText(children)) return children;
  return Children.map(children, (each) => {
    if (isText(each)) return <span>{each}</span>;
    if (!isValidElement<PropsWithChildren>(each) || each.type !== Fragment) return each;
    return cloneElement(each, undefined, ownElements(each.props.children));
  });
}
