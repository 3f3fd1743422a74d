import { screen } from '@testing-library/react-native';

import type { NativeView } from './nativeViews';

const isControl = ({ type, props: { accessible, onClick } }: NativeView) =>
  typeof type === 'string' && ((accessible && onClick) || /^TextInput$|Switch$/.test(type));

const nameOf = (view: NativeView | string): string =>
  typeof view === 'string'
    ? view.trim()
    : (view.props.accessibilityLabel ?? (view.props.placeholder || view.children.map(nameOf).join(' ').trim()));

function isHidden(view: NativeView | null): boolean {
  return !!view && (!!view.props['aria-hidden'] || !!view.props.accessibilityElementsHidden || isHidden(view.parent));
}

/**
 * Lists the controls that a screen reader can't announce: those without a name, and those to press without a role.
 * A view with `accessible={false}` leaves that to another control that does the same.
 */
export function unannouncedControls(): string[] {
  const controls: NativeView[] = screen.UNSAFE_root.findAll(isControl).filter((view: NativeView) => !isHidden(view));
  return controls.flatMap(view => {
    if (!nameOf(view)) {
      return `No name: ${JSON.stringify(view.props.style)}`;
    }
    const { onClick, accessibilityRole, role = accessibilityRole, accessibilityState } = view.props;
    const needsRole = onClick && !accessibilityState?.disabled;
    return needsRole && !role ? `No role: ${nameOf(view)}` : [];
  });
}
