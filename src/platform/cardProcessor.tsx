import { type Ref, useEffect, useEffectEvent, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import * as v from 'valibot';
import { browser } from './browser';
import { getServiceUrls } from './environments';
import { parseJson } from './parseJson';
import { WebView, type WebViewHandle } from './webView';

const card = v.object({
  type: v.literal('card-processor'),
  kind: v.literal('card'),
  /** Stands for the card and pays once. */
  token: v.pipe(v.string(), v.minLength(1)),
  brand: v.string(),
  firstSix: v.string(),
  lastFour: v.string(),
  expiryMonth: v.string(),
  expiryYear: v.string(),
  deviceData: v.optional(v.string()),
});
const step = v.object({
  type: v.literal('card-processor'),
  kind: v.picklist(['paying', 'paid', 'declined', 'secureFailed']),
});
const challengeSchema = v.object({ type: v.literal('card-challenge'), passed: v.boolean() });

/** A card as its processor describes it. Nobody else ever sees the number or the security code. */
export type ProcessedCard = Omit<v.InferOutput<typeof card>, 'type'>;
export type CardResult =
  | ProcessedCard
  /** The processor takes the money now. Nothing can be changed any more. */
  | { kind: 'paying' }
  | { kind: 'paid' }
  | { kind: 'declined' }
  /** The customer's bank has not confirmed the payment. */
  | { kind: 'secureFailed' }
  | { kind: 'loadFailed' };

export type CardFrameProps = {
  processor: 'braintree' | 'spreedly' | 'nuvei';
  /** Opens the frame: a client token, an environment key or a session token. */
  session: string;
  /** Null while it can't be paid: the form waits then. */
  amount?: number | null;
  locale: string;
  holderRequired?: boolean;
  threeDSecure?: boolean;
  onResult: (result: CardResult) => void;
};

/**
 * The form in which customers type their card. It belongs to the processor and has an origin of its own, so that the card
 * stays there. Nothing but this file knows the processors' kits.
 */
export function CardFrame({ amount, onResult, ...frameOptions }: CardFrameProps) {
  // A new address would empty the form, and lose a payment that is under way. So it keeps the language in which it was
  // opened, and a changed amount is told to it.
  const [initialOptions] = useState({ ...frameOptions, amount });
  const frame = useRef<WebViewHandle>(null);
  const postAmount = () => frame.current?.postMessage(JSON.stringify({ amount }));
  const postChangedAmount = useEffectEvent(postAmount);
  useEffect(() => postChangedAmount(), [amount]);
  const { cardProcessor } = getServiceUrls();
  const fail = useEffectEvent(() => onResult({ kind: 'loadFailed' }));
  useEffect(() => {
    if (!cardProcessor) fail();
  }, [cardProcessor]);
  if (!cardProcessor) return null;
  const query = Object.entries(initialOptions)
    .filter(([, value]) => value !== undefined && value !== null)
    .map(([name, value]) => `${name}=${encodeURIComponent(String(value))}`)
    .join('&');
  return (
    <ProcessorFrame
      ref={frame}
      title="Card details"
      address={`${cardProcessor}?${query}`}
      onMessage={(message) => {
        const result = v.safeParse(v.union([card, step]), message);
        if (!result.success) return;
        const { type: _type, ...rest } = result.output;
        onResult(rest);
      }}
      // It may have changed while a page of the form was on its way.
      onLoad={postAmount}
      onFailure={() => onResult({ kind: 'loadFailed' })}
    />
  );
}

export type CardChallengeProps = { address: string; onDone: (passed: boolean) => void };

/** The question by which a customer's bank makes sure that it is them. */
export const CardChallenge = ({ address, onDone }: CardChallengeProps) => (
  <ProcessorFrame
    title="Confirm the payment"
    address={address}
    onMessage={(message) => {
      const result = v.safeParse(challengeSchema, message);
      if (result.success) onDone(result.output.passed);
    }}
  />
);

type ProcessorFrameProps = {
  ref?: Ref<WebViewHandle>;
  title: string;
  address: string;
  onMessage: (message: unknown) => void;
  onLoad?: () => void;
  onFailure?: () => void;
};

function ProcessorFrame({ ref, title, address, onMessage, onLoad, onFailure }: ProcessorFrameProps) {
  const container = useRef<View>(null);
  // It opens below what was filled in before, on phones below the screen's edge.
  useEffect(() => browser.scrollIntoView(container.current), []);
  return (
    <View ref={container} style={styles.frame}>
      <WebView
        ref={ref}
        title={title}
        source={{ uri: address }}
        isSandboxed
        onMessage={(text) => onMessage(parseJson(text))}
        onLoad={onLoad}
        onError={onFailure}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  // The processors' pages are light and bring no ground of their own.
  frame: { height: 600, borderRadius: 8, overflow: 'hidden', backgroundColor: '#fff' },
});
