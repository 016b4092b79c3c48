/*
 * Checks that settings are grouped by the origin of their address, and that a warning comes only
 * for hosts that mean the own machine.
 */
import { builtFor } from './builtFor';

/**
 * Both API addresses share one origin and so one line; KEY and PORT hold no web address and are
 * left out.
 */
const live = { API_URL: 'https://api.example/', API_AUTH: 'https://api.example/auth/', KEY: 'k', PORT: '8080' };

it.each([
  ['https://maps.example/{z}/{x}', undefined],
  ['https://localhost.example/', undefined],
  ['http://127.0.0.1:4700/{z}/{x}', /to http:\/\/127\.0\.0\.1:4700:/],
  ['HTTP://LOCALHOST:4700', /to http:\/\/localhost:4700:/],
  ['http://[::1]:4700/', /to http:\/\/\[::1\]:4700:/],
])('names the hosts of a build, and warns of one that is this machine itself: %s', (MAP_TILES, expected) => {
  const { hosts, warning } = builtFor({ ...live, MAP_TILES });
  expect(hosts.split('\n')).toEqual([
    '  https://api.example  API_URL, API_AUTH',
    expect.stringMatching(/^ {2}https?:.+ {2}MAP_TILES$/),
  ]);
  if (expected) expect(warning).toMatch(expected);
  else expect(warning).toBeUndefined();
});
