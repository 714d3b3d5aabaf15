/** Submits the sign-in page like a user would, and returns the redirect URL. */
export async function submitSignInPage(address: string, answer: 'yes' | 'no' = 'yes') {
  const page = await (await fetch(address)).text();
  const request = /name="request" value="([^"]+)"/.exec(page)?.[1];
  if (!request) throw new Error(`No sign-in page at ${address.split('?')[0]}`);
  const response = await fetch(new URL('authorize', address), {
    method: 'POST',
    body: new URLSearchParams({ request, answer }),
    redirect: 'manual',
  });
  return response.headers.get('location') ?? '';
}
