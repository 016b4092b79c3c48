import { type ApiResult, STATUS } from '@/core/ApiResult';
import { getSelectedLanguageKey, getToken } from '@/core/session/sessionFacts';
import { callAPIs } from './callAPIs';
import type { Answer } from './serviceClients';

/** An endpoint that only reads. */
type Endpoint<Given extends unknown[], T> = (...given: Given) => Promise<Answer<T>>;

interface Question {
  /** What it was asked with, in which language, and for whom. */
  about: string;
  at: number;
  result: Promise<ApiResult<unknown>>;
}

/** What was asked ahead and hasn't been taken, one question for each endpoint. */
const questions = new Map<unknown, Question>();

/** As old as an answer may be when it is taken. */
const FRESH = 10_000;

const aboutOf = (given: unknown[]) => JSON.stringify([getToken(), getSelectedLanguageKey(), ...given]);

function openQuestion(endpoint: unknown, given: unknown[]): Question | undefined {
  const question = questions.get(endpoint);
  const isFresh = question?.about === aboutOf(given) && performance.now() - question.at < FRESH;
  return isFresh ? question : undefined;
}

/** Sends a request that `ask` is going to make in a moment, with the same values: then the answer is there, or on its way. */
export function askAhead<Given extends unknown[], T>(
  endpoint: Endpoint<Given, T>,
  ...given: Given
): Promise<ApiResult<T>> {
  const known = openQuestion(endpoint, given);
  if (known) return known.result as Promise<ApiResult<T>>;
  const result = callAPIs(endpoint(...given));
  const question = { about: aboutOf(given), at: performance.now(), result };
  questions.set(endpoint, question);
  // What has failed before anybody waited for it is asked anew.
  void result.then(({ status }) => {
    if (status === STATUS.ERROR && questions.get(endpoint) === question) questions.delete(endpoint);
  });
  return result;
}

/** Takes what was asked ahead, once and only for the same employer, or asks now. */
export function ask<Given extends unknown[], T>(endpoint: Endpoint<Given, T>, ...given: Given): Promise<ApiResult<T>> {
  const known = openQuestion(endpoint, given);
  questions.delete(endpoint);
  return known ? (known.result as Promise<ApiResult<T>>) : callAPIs(endpoint(...given));
}
