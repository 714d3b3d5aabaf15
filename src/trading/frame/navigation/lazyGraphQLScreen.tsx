import { type ComponentType } from 'react';
import { Spinner } from '~/design-system';
import { loadGraphQLClient } from '../../data/graphql/loadGraphQLClient';
import { GraphQLSessionGate } from '../../data/graphql/GraphQLProvider';
import { lazyScreen } from '../../screen-kit/navigation/lazyScreen';

/**
 * Like `lazyScreen`, but for screens that use the GraphQL service. Also loads the service's client and waits for its
 * session.
 */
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
