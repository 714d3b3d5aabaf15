import { type Sandbox } from '~sandbox';
import { judge } from './judge';
import { openPhone } from './openPhone';
import { goHome, pursue } from './pursue';
import { drawStorm } from './weather';

/** Lives through the storm of one seed. Tells which rules were broken, and what happened. */
export async function rideOut(seed: number, sandbox: Sandbox): Promise<{ complaints: string[]; story: string[] }> {
  const { division, wishes } = drawStorm(seed);
  const phone = openPhone(seed, division, sandbox);
  const complaints: string[] = [];
  const story: string[] = [];
  try {
    for (const wish of wishes) {
      const outcome = await pursue(phone, wish);
      const found = [...outcome.complaints, ...(await goHome(phone, wish)), ...judge(outcome, sandbox.control)];
      complaints.push(...found.map((complaint) => `${wish.flow} of ${wish.amount} (${outcome.said}): ${complaint}`));
      story.push(JSON.stringify(wish), `${outcome.said}: ${outcome.shown.join(' | ')}`);
    }
    story.push(...phone.line.calls.map(({ at, method, path, status }) => `${at} ${method} ${path} ${status}`));
    return { complaints, story };
  } finally {
    await phone.close();
  }
}
