/** Where customers write for help. */
export const CAREDESK = 'support@torvek.example';
