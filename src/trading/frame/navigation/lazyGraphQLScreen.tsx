import { type ComponentType } from 'react';
import { Spinner } from '~/design-system';
import { loadGraphQLClient } from '../../data/graphql/loadGraphQLClient';
import { GraphQLSessionGate } from '../../data/graphql/GraphQLProvider';
import { lazyScreen } from '../../screen-kit/navigation/lazyScreen';

/** `lazyScreen` for a screen that reads from the GraphQL service: it shows once the service's client is there, too. */
export const lazyGraphQLScreen = <Props extends object>(
  load: () => Promise<ComponentType<Props>>,
  { Header }: { Header?: ComponentType<NoInfer<Props>> } = {},
) =>
  lazyScreen<Props>(
    async () => {
      const [Screen] = await Promise.all([load(), loadGraphQLClient()]);
      return (props) => (
        <GraphQLSessionGate
          fallback={
            <>
              {Header && <Header {...props} />}
              <Spinner />
            </>
          }
        >
          <Screen {...props} />
        </GraphQLSessionGate>
      );
    },
    { Header },
  );
