import { Component, type ComponentType, Fragment, type PropsWithChildren } from 'react';

import { RenderFailedAction } from '@/state/recovery/actions';
import { store } from '@/state/store';

import { ShowError } from './ShowError';

interface ErrorBoundaryProps extends PropsWithChildren {
  /** Wraps the error view. */
  Frame?: ComponentType<PropsWithChildren>;
}

/** Shows the error view in place of children that threw while rendering; its button mounts them again. */
export class ErrorBoundary extends Component<ErrorBoundaryProps> {
  state = { hasFailed: false };

  static getDerivedStateFromError() {
    return { hasFailed: true };
  }

  componentDidCatch() {
    // Uses the store directly because the outermost boundary is above the Redux provider.
    store.dispatch(RenderFailedAction());
  }

  render() {
    const { children, Frame = Fragment } = this.props;
    if (!this.state.hasFailed) {
      return children;
    }
    return (
      <Frame>
        <ShowError error={{}} onPress={() => this.setState({ hasFailed: false })} />
      </Frame>
    );
  }
}
