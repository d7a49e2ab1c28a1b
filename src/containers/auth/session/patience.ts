const PATIENCE_MS = 30_000;

/** Rejects when nothing has come for a while: requests to the engine wait for a connection as long as it takes. */
export const withPatience = <Answer>(answer: Promise<Answer>) =>
  new Promise<Answer>((resolve, reject) => {
    const timer = setTimeout(() => reject(new Error('No answer came')), PATIENCE_MS);
    answer.then(resolve, reject).finally(() => clearTimeout(timer));
  });
