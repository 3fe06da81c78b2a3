/** The list that an answer is. Networks that want a sign-in first answer everything with a page of their own. */
export function expectList<Each>(answer: Each[]): Each[] {
  if (!Array.isArray(answer)) throw new Error('the answer is no list');
  return answer;
}
