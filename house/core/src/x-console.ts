/** A logger whose lines begin with its label. */
export class XConsole {
  private readonly label: string;

  constructor({ label }: { label: string }) {
    this.label = `[${label}]`;
  }

  error(...values: unknown[]): void {
    console.error(this.label, ...values);
  }

  debug(...values: unknown[]): void {
    console.debug(this.label, ...values);
  }
}
