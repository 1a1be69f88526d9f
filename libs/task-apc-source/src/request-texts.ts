/** For an open request for the same product and competitor. */
export const ALREADY_OPEN = 'Já há um alerta de preço deste produto no concorrente.';
