import * as toast from '@/core/showToast';
import { useMarketplace } from '@marketplace/testing';
import { LanguageList } from './LanguageList';

const config = '/employer/config/Languages_Config.json';
const marketplace = useMarketplace();
const showToast = jest.spyOn(toast, 'showToast').mockImplementation(() => {});

beforeEach(() => localStorage.clear());

it('retries after a failed download, and caches the list for the day', async () => {
  marketplace.fail(config, { drop: true });
  const list = new LanguageList();
  await list.load();
  expect(list).toMatchObject({ all: null, isLoading: false });
  expect(showToast).toHaveBeenCalledWith('Something went wrong');

  marketplace.recover(config);
  await Promise.all([list.load(), list.load()]);
  expect(list.all?.map(({ code }) => code)).toEqual(expect.arrayContaining(['en', 'hi', 'ta']));

  const nextScreen = new LanguageList();
  await nextScreen.load();
  expect(nextScreen.all).toEqual(list.all);
  expect(marketplace.requests.filter(({ path }) => path === config)).toHaveLength(2);
});

it('finds languages by their English names', async () => {
  const list = new LanguageList();
  await list.load();
  const codesFor = (search: string) => {
    list.setSearch(search);
    return list.found.map(({ code }) => code);
  };
  expect(codesFor('  hIn ')).toEqual(['hi']);
  expect(list.search).toBe('hIn');
  expect(codesFor('हिंदी')).toEqual([]);
  expect(codesFor('')).toHaveLength(list.all?.length ?? 0);
});
