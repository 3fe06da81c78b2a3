/*
 * Runs the feedback form's requests and reports each outcome as an `npsSlice` action.
 */
import { backgroundTask, on, type Worker } from '#/core/store';
import { refusalMessage } from '#/net';
import { fetchNpsForm, type NpsQuery, type NpsUpdate, postNpsAnswer } from './feedbackApi';
import * as nps from './npsSlice';

const loadNps: Worker<NpsQuery> = async (query) => nps.fetchNpsSuccess(await fetchNpsForm(query));

const updateNps: Worker<NpsUpdate> = async (update) => {
  // A rejection here skips the success action and leads to `updateNpsDataFailure`.
  await postNpsAnswer(update);
  return nps.updateNpsDataSuccess();
};

export const NpsSaga = backgroundTask(
  on(nps.fetchNps, loadNps, (_, error) => nps.fetchNpsFailure(refusalMessage(error) ?? ''), {
    // `fetchNps` raises this counter, which marks the results of earlier queries as outdated.
    query: (state) => state.Nps.npsQuery,
  }),
  // Each request carries the whole answer, so an older one must not arrive last.
  on(nps.UpdateNpsData, updateNps, nps.updateNpsDataFailure, { queue: 'nps' }),
);
