/*
 * Holds the stack of inline notifications for a page and renders its last item above the children.
 * Components below get only the dispatch function from the context, so they can add and remove
 * notifications without rendering again whenever the stack changes. Removing the last item brings
 * back the one before it.
 */
import { Fragment, type ReactNode, useReducer } from 'react';
import { type LayoutChangeEvent, View } from 'react-native';
import { Box, InlineNotification, InlineNotificationStatus } from '~/design-system/funding';
import { ScrollIntoView } from '../ui/ScrollIntoView';
import { InlineNotificationActionComponent } from './InlineNotificationActionComponent';
import { InlineNotificationContext, inlineNotificationReducer } from './inlineNotificationStack';

export const testIds = { inlineNotification: 'inlineNotification' };

type Props = { children?: ReactNode; onContentLayoutChange?: (event: LayoutChangeEvent) => void };

/** Shows the newest inline notification above the page's content. */
export function InlineNotificationWrapper({ children, onContentLayoutChange }: Props) {
  const [stack, dispatch] = useReducer(inlineNotificationReducer, []);
  // Undefined for an empty stack, in which case only the children are rendered.
  const current = stack.at(-1);
  // Scrolls errors into view, because the user may have pressed a button below a long form.
  const Wrapper = current?.status === InlineNotificationStatus.Error ? ScrollIntoView : Fragment;
  // The key remounts the wrapper for a notification with another ID, so a second error is scrolled
  // into view as well. The children keep their place in the tree whether or not a notification is
  // shown, so form input isn't lost. `onLayout` is on their own view and thus measures the content
  // without the notification.
  return (
    <InlineNotificationContext value={dispatch}>
      {current && (
        <Wrapper key={current.id}>
          <Box margin={[0, 0, 2]} testID={testIds.inlineNotification}>
            <InlineNotification
              status={current.status}
              type={current.type}
              title={current.title}
              body={current.body}
              onClose={current.onClose}
              links={
                current.actionLabel
                  ? [
                      <InlineNotificationActionComponent
                        key="action"
                        title={current.actionLabel}
                        onPress={current.actionOnPress}
                      />,
                    ]
                  : undefined
              }
            />
          </Box>
        </Wrapper>
      )}
      <View onLayout={onContentLayoutChange}>{children}</View>
    </InlineNotificationContext>
  );
}
