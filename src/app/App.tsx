import { DynamicLinkListener } from './DynamicLinkListener';
import { NavigationRoot } from './NavigationRoot';
import { Providers } from './Providers';

export function App() {
  return (
    <Providers>
      <DynamicLinkListener />
      <NavigationRoot />
    </Providers>
  );
}
