import {listeners, takePart} from '../e2e/support/hall';
import {enterEvent} from './appStart';
import {type Bench, compareSides, openContext, slowDown} from './compare';
import {PASSCODE} from './measuredServer';

const HALL = 300;
const ROUNDS = 3;
/** The list of questions is fetched anew several times meanwhile. */
const DURATION = 8000;

/** The mean time between two frames, late ones included. */
async function meanFrame(duration: number): Promise<number> {
  const nextFrame = () => new Promise<number>(resolve => requestAnimationFrame(resolve));
  const start = await nextFrame();
  let last = start;
  let drawn = 0;
  for (; last - start < duration; drawn++) last = await nextFrame();
  return (last - start) / drawn;
}

/** The live questions of a session with a full hall, a third of which takes part in each round, beside a silent one. */
export async function compareHall(bench: Bench): Promise<string> {
  const {base} = bench;
  const row = {table: 'event', eventid: 2417, isautopublish_qa: 1};
  const headers = {'Content-Type': 'application/json'};
  await fetch(`${base}/dev/row`, {method: 'POST', headers, body: JSON.stringify(row)});
  const context = await openContext(bench);
  const page = await context.newPage();
  await enterEvent(page, base);
  const value = 'harbour://demo/open/2417/liveqa?sid=2001';
  await page.evaluate(link => postMessage(link, location.origin), {type: 'morvella-device', action: 'link', value});
  await page.getByText('Which tar do you use?').filter({visible: true}).first().waitFor();
  await slowDown(page);

  const people = listeners(HALL);
  const server = {base, apiKey: 'bench', passcode: PASSCODE};
  const watch = () => page.evaluate(meanFrame, DURATION);
  const fill = async () => {
    const crowd = people.splice(0, HALL / ROUNDS);
    const watched = watch();
    for (const [place, person] of crowd.entries()) {
      await Promise.all([takePart(server, person, place), page.waitForTimeout(DURATION / crowd.length / 2)]);
    }
    return watched;
  };
  const result = await compareSides({app: fill, floor: watch}, ROUNDS);
  await page
    .getByText(/lucky number/)
    .first()
    .waitFor();
  await context.close();
  return result;
}
