/*
 * Serves a form with one button for each possible outcome of the tax check, instead of real
 * questions. The chosen answer is passed on to the world's funnel, and the same form is shown
 * again with a message about the result.
 */
import { renderPage, sendEmbeddedPage } from '../world/htmlPages';
import type { BackEnd } from '../world/world';
import { getFunnel } from './funnel';

/**
 * The keys are the values that the buttons send and also the list of accepted answers, so a new
 * entry here adds a button and requires a message below.
 */
const answerLabels = { start: 'Start the interview', submit: 'Submit the form', fail: 'Fail the check' } as const;
type TaxFormAnswer = keyof typeof answerLabels;

const answerMessages: Record<TaxFormAnswer, string> = {
  start: 'The interview has started. You can finish it later.',
  submit: 'The form has been submitted. The check takes less than a minute.',
  fail: 'The form was not accepted.',
};

/** Simulated tax certification page, which customers have to complete before they can trade shares. */
export const taxPage: BackEnd = {
  path: 'pages/tax-certification',
  withoutToken: true,
  routes: ({ app, world }) => {
    const renderTaxPage = (query: unknown, note: string) => {
      const { returnbutton } = query as { returnbutton?: string };
      const buttons = Object.entries(answerLabels).map(
        ([answer, label]) => `<button name="answer" value="${answer}">${label}</button>`,
      );
      // The form has no action, so it is sent to the page's own URL including the query, and the
      // link is still there after an answer.
      const returnLink =
        returnbutton === 'true' ? '<p><a href="/api/pages/tax-certification-done">Return to the app</a></p>' : '';
      return renderPage(
        'Tax certification',
        `<p>${note}</p><form method="post">${buttons.join('')}</form>${returnLink}`,
      );
    };
    app.get('/', async ({ query }, reply) =>
      sendEmbeddedPage(reply, renderTaxPage(query, "This page simulates the tax form on the broker's website.")),
    );
    app.post('/', async ({ query, body }, reply) => {
      const { answer } = body as { answer?: string };
      // hasOwn rejects inherited names such as "toString", which `in` would accept. The casts
      // below rely on this check.
      if (!answer || !Object.hasOwn(answerLabels, answer)) return reply.code(400).send({ message: 'Unknown answer' });
      getFunnel(world).answerInterview(answer as TaxFormAnswer);
      return sendEmbeddedPage(reply, renderTaxPage(query, answerMessages[answer as TaxFormAnswer]));
    });
  },
};
