/*
 * Plays all payments of one seed in sequence on the same device and sandbox, so later payments
 * start from the state that earlier ones left behind. Each payment is judged before the next one
 * starts.
 */
import { type Sandbox } from '~sandbox';
import { findLeakedTokens } from '../findLeakedTokens';
import { findPaymentViolations } from './findPaymentViolations';
import { createSimulatedDevice } from './createSimulatedDevice';
import { attemptPayment, checkReturnToFirstStep } from './attemptPayment';
import { createPaymentScenario } from './createPaymentScenario';

/** Runs the scenario of a seed. Returns the rules that were broken and a log of all events. */
export async function runPaymentFaultTest(seed: number, sandbox: Sandbox) {
  const { division, intents } = createPaymentScenario(seed);
  const device = createSimulatedDevice(seed, division, sandbox);
  const violations: string[] = [];
  try {
    for (const intent of intents) {
      const name = `${intent.flow} of ${intent.amount}, ${intent.hostType}`;
      device.log(`started: ${name}`);
      const outcome = await attemptPayment(device, intent);
      device.log(
        `outcome of ${name}: ${outcome.reportedOutcome}. Text on the screen: ${outcome.shownTexts.join(' | ')}`,
      );
      // The order matters: the return to the first step is awaited before the transfers are read,
      // so a payment executed meanwhile is counted too.
      const newViolations = [
        ...outcome.violations,
        ...(await checkReturnToFirstStep(device, intent)),
        ...findPaymentViolations(outcome, sandbox.control),
      ];
      violations.push(...newViolations.map((violation) => `${name} (${outcome.reportedOutcome}): ${violation}`));
    }
    return {
      violations: [...violations, ...findLeakedTokens(device.logs, device.network.calls)],
      eventLog: device.eventLog(),
    };
  } finally {
    // Restores the replaced globals even if a payment throws. The event log has already been built
    // by then.
    await device.close();
  }
}
