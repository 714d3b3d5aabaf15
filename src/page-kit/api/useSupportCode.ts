import { useState } from 'react';
import { type ClientIdentificationCode } from './requestSupportCode';

type SupportCodeState = { phase: 'idle' | 'loading' | 'failed' } | { phase: 'shown'; code: string };

type FetchSupportCode = () => Promise<ClientIdentificationCode | null | undefined>;

async function loadSupportCode(ask: FetchSupportCode): Promise<SupportCodeState> {
  const answer = await ask().catch(() => undefined);
  if (!answer) return { phase: 'failed' };
  return answer.code ? { phase: 'shown', code: answer.code } : { phase: 'idle' };
}

/** A support code on demand. Each call of `load` asks for a new one; an answer without a code leads back to the start. */
export function useSupportCode(ask: FetchSupportCode) {
  const [state, setState] = useState<SupportCodeState>({ phase: 'idle' });
  const load = () => {
    setState({ phase: 'loading' });
    void loadSupportCode(ask).then(setState);
  };
  return { ...state, load };
}
