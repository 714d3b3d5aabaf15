import { useState } from 'react';
import { type ClientIdentificationCode } from './requestSupportCode';

type State = { phase: 'idle' | 'loading' | 'failed' } | { phase: 'shown'; code: string };

type Ask = () => Promise<ClientIdentificationCode | null | undefined>;

async function outcomeOf(ask: Ask): Promise<State> {
  const answer = await ask().catch(() => undefined);
  if (!answer) return { phase: 'failed' };
  return answer.code ? { phase: 'shown', code: answer.code } : { phase: 'idle' };
}

/** A support code on demand. Each call of `load` asks for a new one; an answer without a code leads back to the start. */
export function useSupportCode(ask: Ask) {
  const [state, setState] = useState<State>({ phase: 'idle' });
  const load = () => {
    setState({ phase: 'loading' });
    void outcomeOf(ask).then(setState);
  };
  return { ...state, load };
}
