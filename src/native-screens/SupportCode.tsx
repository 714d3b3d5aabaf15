/*
 * Connects the support code query to the card that displays its result. The query's state is
 * reduced to one status for the card, and the card's refresh button starts the query again through
 * refetchUnlessFetching.
 */
import { ScrollView, StyleSheet } from 'react-native';
import {
  ButtonType,
  ContentColumn,
  MessageType,
  SupportCode as SupportCodeCard,
  useTheme,
} from '~/design-system/older';
import { refetchUnlessFetching } from './engine/refetchUnlessFetching';
import { useSupportCodeQuery } from './engine/useSupportCodeQuery';

const STATUS_HEIGHT = 100;

/** Shows the code that identifies the user in calls to customer service. Requests a new code each time it is opened. */
export function SupportCode() {
  const { colors } = useTheme();
  const { data, isFetching, isError, refetch } = useSupportCodeQuery();
  // A response without a code counts as an error, even if the request succeeded. This status
  // applies only when nothing is being fetched, because loading takes precedence below.
  const settled = isError || !data?.code ? MessageType.Error : MessageType.Success;
  return (
    <ScrollView style={{ backgroundColor: colors.backgroundPrimary }} contentContainerStyle={styles.content}>
      <ContentColumn>
        <SupportCodeCard
          code={data?.code}
          status={isFetching ? MessageType.Loading : settled}
          onRefreshPress={() => refetchUnlessFetching({ refetch })}
          buttonType={ButtonType.Primary}
          statusHeight={STATUS_HEIGHT}
        />
      </ContentColumn>
    </ScrollView>
  );
}

const styles = StyleSheet.create({ content: { flexGrow: 1 } });
