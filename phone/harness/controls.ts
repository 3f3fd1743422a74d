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
  return screen.UNSAFE_root.findAll(isControl).flatMap((view: NativeView) => {
    const { onClick, accessibilityRole, role, accessibilityState } = view.props;
    const needsRole = onClick && !accessibilityState?.disabled;
    const lacks = !nameOf(view) ? 'name' : needsRole && !(accessibilityRole ?? role) ? 'role' : undefined;
    return lacks && !isHidden(view) ? [`No ${lacks}: ${nameOf(view) || JSON.stringify(view.props.style)}`] : [];
  });
}
