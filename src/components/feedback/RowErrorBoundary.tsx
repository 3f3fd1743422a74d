import { Component, type PropsWithChildren, type ReactNode } from 'react';

interface RowErrorBoundaryProps extends PropsWithChildren {
  /** The record that the row shows. A new one is rendered again. */
  row: unknown;
  fallback: ReactNode;
}

/** Keeps a record that can't be rendered from taking down its list. */
export class RowErrorBoundary extends Component<RowErrorBoundaryProps> {
  state = { hasFailed: false, row: this.props.row };

  static getDerivedStateFromProps({ row }: RowErrorBoundaryProps, state: { row: unknown }) {
    return row === state.row ? null : { hasFailed: false, row };
  }

  static getDerivedStateFromError() {
    return { hasFailed: true };
  }

  render() {
    return this.state.hasFailed ? this.props.fallback : this.props.children;
  }
}
