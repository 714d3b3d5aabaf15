/** Email address of the support team. */
export const CAREDESK = 'support@torvek.example';
