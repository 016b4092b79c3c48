/** Host names that always mean the machine on which the app runs, such as 127.0.0.1. */
const OWN_MACHINE = /^(localhost|.+\.localhost|127(\.\d+){3}|0\.0\.0\.0|\[::1?\])$/;

const listed = (names: string[]) =>
  names.length > 4 ? `${names.slice(0, 3).join(', ')} and ${names.length - 3} more` : names.join(', ');

/**
 * Lists the hosts that an app with these settings talks to, each with the names of its settings. There is a `warning`
 * if one of them is the machine on which the app is opened, where no service runs.
 */
export function builtFor(settings: Readonly<Record<string, string>>): { hosts: string; warning?: string } {
  const hosts = new Map<string, string[]>();
  for (const [name, value] of Object.entries(settings)) {
    if (!/^https?:/i.test(value)) continue;
    const { origin } = new URL(value);
    hosts.set(origin, [...(hosts.get(origin) ?? []), name]);
  }
  const lines = [...hosts].map(([origin, names]) => `  ${origin}  ${listed(names)}`);
  const own = [...hosts.keys()].filter((origin) => OWN_MACHINE.test(new URL(origin).hostname));
  return {
    hosts: lines.join('\n'),
    warning: own.length
      ? `
!!! WARNING: DON'T PUBLISH THIS BUILD !!!
It talks to ${own.join(' and ')}: to whatever machine it is opened on. Passwords would go there.
EXPO_PUBLIC_MARKETPLACE_URL names the marketplace that a build is for.
`
      : undefined,
  };
}
