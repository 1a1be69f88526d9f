type Texts = Partial<Record<string, string>>;

/**
 * Makes a look-up of texts by their label. In a text, each "{name}" gives way to the replacement `name`, also where it is
 * written "{NAME}".
 */
export function i18(locales: Partial<Record<string, Texts>>, lang: string) {
  const texts = locales[lang];
  return (label: string, replacements: Record<string, unknown> = {}): string | undefined => {
    const text = texts?.[label];
    if (!text) {
      console.error(`The label ${label} is not defined in the locale resource`);
      return undefined;
    }
    return Object.entries(replacements || {}).reduce(
      (filled, [key, value]) =>
        filled.replace(new RegExp(`\\{${key}\\}`, 'gi'), () => String(value)),
      text,
    );
  };
}
