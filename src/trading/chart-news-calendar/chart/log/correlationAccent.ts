const accentColors = ['#1d4ed8', '#047857', '#b45309', '#6d28d9', '#be185d', '#0e7490', '#a16207', '#4338ca'];

/** Colours and label shared by a request and its response in the chart log. */
export type CorrelationAccent = { stripeColor: string; chipBorder: string; chipText: string; shortLabel?: string };

/** Returns the request ID in a logged message, or `undefined` if there is none. */
export function extractRequestIdFromLogMessage(text: string): string | undefined {
  try {
    const { requestId } = JSON.parse(text) as { requestId?: unknown };
    return typeof requestId === 'string' && requestId ? requestId : undefined;
  } catch {
    return undefined;
  }
}

function getRequestColor(requestId: string) {
  let hash = 0;
  for (let index = 0; index < requestId.length; index++) hash = (Math.imul(hash, 31) + requestId.charCodeAt(index)) | 0;
  return accentColors[Math.abs(hash) % accentColors.length]!;
}

export function shortRequestIdLabel(requestId: string): string {
  const plain = requestId.replaceAll('-', '');
  if (plain.length >= 8) return plain.slice(-8);
  return requestId.length > 10 ? `${requestId.slice(0, 8)}…` : requestId;
}

export function correlationAccent(requestId: string | undefined): CorrelationAccent {
  if (!requestId) return { stripeColor: 'rgba(0,0,0,0.06)', chipBorder: '#ddd', chipText: '#888' };
  const color = getRequestColor(requestId);
  return { stripeColor: color, chipBorder: color, chipText: color, shortLabel: shortRequestIdLabel(requestId) };
}
