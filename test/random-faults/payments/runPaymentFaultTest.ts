import { type Sandbox } from '~sandbox';
import { findLeakedTokens } from '../findLeakedTokens';
import { findPaymentViolations } from './findPaymentViolations';
import { createSimulatedDevice } from './createSimulatedDevice';
import { attemptPayment, returnToStart } from './attemptPayment';
import { createPaymentScenario } from './createPaymentScenario';

/** Lives through the storm of one seed. Tells which rules were broken, and what happened. */
export async function runPaymentFaultTest(seed: number, sandbox: Sandbox) {
  const { division, wishes } = createPaymentScenario(seed);
  const phone = createSimulatedDevice(seed, division, sandbox);
  const complaints: string[] = [];
  try {
    for (const wish of wishes) {
      const name = `${wish.flow} of ${wish.amount}, ${wish.place}`;
      phone.tell(`wanted: ${name}`);
      const outcome = await attemptPayment(phone, wish);
      phone.tell(`said of ${name}: ${outcome.said}, with ${outcome.shown.join(' | ')}`);
      const broken = [
        ...outcome.complaints,
        ...(await returnToStart(phone, wish)),
        ...findPaymentViolations(outcome, sandbox.control),
      ];
      complaints.push(...broken.map((complaint) => `${name} (${outcome.said}): ${complaint}`));
    }
    return { complaints: [...complaints, ...findLeakedTokens(phone.logs, phone.line.calls)], story: phone.story() };
  } finally {
    await phone.close();
  }
}
