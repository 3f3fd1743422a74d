import { NavigationRoot } from './NavigationRoot';
import { Providers } from './Providers';

export function App() {
  return (
    <Providers>
      <NavigationRoot />
    </Providers>
  );
}
