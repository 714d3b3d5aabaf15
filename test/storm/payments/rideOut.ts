/*
 * Plays the storm of one seed on a single phone, wish after wish, and gathers the complaints of
 * each with the story of the whole run.
 */
import { type Sandbox } from '~sandbox';
import { judgeSecrets } from '../secrets';
import { judge } from './judge';
import { openPhone } from './openPhone';
import { goHome, pursue } from './pursue';
import { drawStorm } from './weather';

/** Lives through the storm of one seed. Tells which rules were broken, and what happened. */
export async function rideOut(seed: number, sandbox: Sandbox) {
  const { division, wishes } = drawStorm(seed);
  const phone = openPhone(seed, division, sandbox);
  const complaints: string[] = [];
  try {
    for (const wish of wishes) {
      // Amounts count up from 101, so no two wishes of a storm share a name.
      const name = `${wish.flow} of ${wish.amount}, ${wish.place}`;
      phone.tell(`wanted: ${name}`);
      const outcome = await pursue(phone, wish);
      phone.tell(`said of ${name}: ${outcome.said}, with ${outcome.shown.join(' | ')}`);
      // The order matters: goHome still presses buttons, so judge runs after it and also sees what
      // those presses caused.
      const broken = [...outcome.complaints, ...(await goHome(phone, wish)), ...judge(outcome, sandbox.control)];
      complaints.push(...broken.map((complaint) => `${name} (${outcome.said}): ${complaint}`));
    }
    return { complaints: [...complaints, ...judgeSecrets(phone.logs, phone.line.calls)], story: phone.story() };
  } finally {
    // Even when a wish throws, the mocked openURL must be restored before another phone opens.
    await phone.close();
  }
}
