import { type ComponentType } from 'react';
import { PembloProvider } from '~/design-system';
import { NamedPanel } from '~/app-shell/store';
import { useAppConfig } from '~/app-shell/trading-config';

export {
  AppConfig,
  EnvironmentType,
  Fund,
  INVALID_DIVISION,
  mapTypeAndFundToServer,
  Module,
  type SelectedAccount,
  TradingAccountType,
  useAppConfig,
} from '~/app-shell/trading-config';

/** Gives a root component of the trading package what all its screens read besides the configuration. */
export const Context = <P extends object>(Component: ComponentType<P>) =>
  function TradingRoot(props: P) {
    const { theme, locale } = useAppConfig();
    return (
      <PembloProvider theme={theme} locale={locale}>
        <Component {...props} />
      </PembloProvider>
    );
  };

export type AccountsListProps = { closeDrawer?: () => void; skipUpdates?: boolean };

export const App = Context(() => <NamedPanel name="Trading app" />);

export const AccountsList = Context(({ closeDrawer, skipUpdates = false }: AccountsListProps) =>
  skipUpdates ? null : <NamedPanel name="Accounts" onClose={closeDrawer} />,
);
