import { type ComponentType } from 'react';
import { Spinner } from '~/design-system';
import { openDoor } from '../../data/graphql/door';
import { GraphQLReader } from '../../data/graphql/GraphQLProvider';
import { late } from '../../screen-kit/navigation/late';

/** `late` for a screen that reads from the GraphQL service: it shows once the service's client is there, too. */
export const lateGraphQL = <Props extends object>(
  load: () => Promise<ComponentType<Props>>,
  { Header }: { Header?: ComponentType<NoInfer<Props>> } = {},
) =>
  late<Props>(
    async () => {
      const [Screen] = await Promise.all([load(), openDoor()]);
      return (props) => (
        <GraphQLReader
          fallback={
            <>
              {Header && <Header {...props} />}
              <Spinner />
            </>
          }
        >
          <Screen {...props} />
        </GraphQLReader>
      );
    },
    { Header },
  );
