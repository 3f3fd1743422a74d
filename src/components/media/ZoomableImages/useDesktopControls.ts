export interface DesktopControls {
  onStep: (step: 1 | -1) => void;
  onZoom: (factor: number, x: number, y: number) => void;
  onCancel: () => void;
}

/** Keyboard and mouse wheel controls; a no-op on phones. */
export const useDesktopControls: (controls: DesktopControls) => void = () => {};
