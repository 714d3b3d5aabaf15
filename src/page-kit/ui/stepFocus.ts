import { createContext, type RefObject, useContext, useEffect, useRef } from 'react';
import { Platform, type Text, type View } from 'react-native';
import { shieldAgainstDoubleTap } from '~/design-system';
import { isFocusLost, moveFocus } from '~/platform/focus';

type WebFocusEvent = { currentTarget: { style: { outline: string } } };

/**
 * Lets a text have the focus, though no key leads there. So there is nothing to press that an outline would point to, and
 * browsers draw one also for those who use a mouse.
 */
export const focusableTextProps = Platform.select<object>({
  web: { tabIndex: -1, onFocus: ({ currentTarget }: WebFocusEvent) => (currentTarget.style.outline = 'none') },
  default: { accessible: true },
});

/** The title above a flow, as far as those around it tell. */
export const FlowTitleContext = createContext<RefObject<Text | null> | null>(null);

/** What takes the place of something that had the focus gets it. */
export function useRestoreLostFocus<Target extends Text | View = Text>(
  givenRef: RefObject<Target | null> | null = null,
) {
  const ownRef = useRef<Target>(null);
  const target = givenRef ?? ownRef;
  useEffect(() => {
    if (isFocusLost()) moveFocus(target);
  }, [target]);
  return { ref: target, ...focusableTextProps };
}

/** A step begins at its heading: whoever doesn't see it hears what has happened, and goes on from there. */
export function useFocusHeadingOnMount() {
  const heading = useRef<Text>(null);
  useEffect(() => {
    if (heading.current) moveFocus(heading);
  }, []);
  return { ref: heading, ...focusableTextProps };
}

/**
 * A next step that has neither a heading of its own nor a field that takes the focus begins at the title above it. Where
 * the finger was that led there, nothing is pressed at first.
 */
export function useFocusTitleOnStepChange(step: string, nearerTitle?: RefObject<Text | null>) {
  const flowTitle = useContext(FlowTitleContext);
  const lastStep = useRef(step);
  useEffect(() => {
    if (step === lastStep.current) return;
    lastStep.current = step;
    shieldAgainstDoubleTap();
    const title = nearerTitle?.current ? nearerTitle : flowTitle;
    if (title) moveFocus(title);
  }, [step, nearerTitle, flowTitle]);
}
