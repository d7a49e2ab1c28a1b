import { makeAutoObservable, observableRef } from 'mobx';
import { failureText } from '@/services/failure_text';
import { LatestReply } from '@/stores/latest_reply';
import { type ListSource, newestFirst } from '@/utils/newest_first';
import { failed, NO_PAGES, nextPage, type Pages, renewed, waiting, wantsMore } from './paging';

type Source<Row> = ListSource<Row> & { keyOf: (row: Row) => string };

/** A list that is read page by page while somebody scrolls, the newest records first. */
export class PagedList<Row> {
  pages: Pages<Row> = NO_PAGES;

  readonly keyOf = (row: Row) => this.source.keyOf(row);

  private read: Source<Row>['read'];
  private firsts = new LatestReply();
  private latest = {};
  /** Changes with each new start: a next page belongs to the rows that it was asked for. */
  private start = {};
  private failedStep = this.loadFirst;
  /** Failed requests since the latest success. */
  failures = 0;

  constructor(private source: Source<Row>) {
    this.read = newestFirst(source);
    makeAutoObservable<this, 'source' | 'read' | 'firsts' | 'latest' | 'start' | 'failedStep'>(
      this,
      {
        pages: observableRef,
        source: false,
        read: false,
        firsts: false,
        latest: false,
        start: false,
        failedStep: false,
        failures: false,
        keyOf: false,
      },
      { autoBind: true },
    );
  }

  /** Reads the first page, also again: whoever has scrolled on keeps their place. */
  async loadFirst() {
    const request = {};
    this.latest = request;
    const acceptReply = this.firsts.startRequest();
    try {
      const rows = await this.read(0);
      if (!acceptReply()) return;
      this.failures = 0;
      this.start = {};
      this.show(renewed(this.pages, rows, this.keyOf));
    } catch (failure) {
      if (request === this.latest) this.fail(failure, this.loadFirst);
    }
  }

  /** News of one record takes the place of its row, or stands above all others. */
  take(row: Row) {
    const { pages, keyOf } = this;
    const isSame = (one: Row) => keyOf(one) === keyOf(row);
    const isListed = pages.rows.some(isSame);
    const rows = isListed ? pages.rows.map((one) => (isSame(one) ? row : one)) : [row, ...pages.rows];
    this.show({ ...pages, rows });
  }

  async loadMore() {
    if (wantsMore(this.pages)) await this.loadNextPage();
  }

  /** Requests the page that failed to load again. */
  async retry() {
    this.show(waiting(this.pages));
    await this.failedStep();
  }

  /** Does the same without a spinner, unless it was a later page. */
  async retryInBackground() {
    await this.failedStep();
  }

  private async loadNextPage() {
    const { start, source } = this;
    this.show(waiting(this.pages));
    try {
      const rows = await this.read(this.pages.received);
      if (start !== this.start) return;
      this.failures = 0;
      this.show(nextPage(this.pages, rows, source.size, source.keyOf));
    } catch (failure) {
      if (start === this.start) this.fail(failure, this.loadNextPage);
    }
  }

  /** What is listed no longer holds. */
  async startOver() {
    this.start = {};
    this.show(NO_PAGES);
    return this.loadFirst();
  }

  private fail(failure: unknown, step: () => Promise<void>) {
    this.failures += 1;
    this.failedStep = step;
    this.show(failed(this.pages, failureText(failure)));
  }

  private show(pages: Pages<Row>) {
    this.pages = pages;
  }
}
