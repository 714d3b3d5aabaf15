import { useState } from 'react';
import { type ClientIdentificationCode } from './requestSupportCode';

type SupportCodeState = { phase: 'idle' | 'loading' | 'failed' } | { phase: 'shown'; code: string };

type FetchSupportCode = () => Promise<ClientIdentificationCode | null | undefined>;

async function loadSupportCode(fetchSupportCode: FetchSupportCode): Promise<SupportCodeState> {
  const response = await fetchSupportCode().catch(() => undefined);
  if (!response) return { phase: 'failed' };
  return response.code ? { phase: 'shown', code: response.code } : { phase: 'idle' };
}

/**
 * Returns a support code on demand. Each call of `load` requests a new one. If the response contains no code, `phase`
 * returns to `idle`.
 */
export function useSupportCode(fetchSupportCode: FetchSupportCode) {
  const [state, setState] = useState<SupportCodeState>({ phase: 'idle' });
  const load = () => {
    setState({ phase: 'loading' });
    void loadSupportCode(fetchSupportCode).then(setState);
  };
  return { ...state, load };
}
