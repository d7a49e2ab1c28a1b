import { makeAutoObservable, observableRef } from 'mobx';
import { failureText } from '@/services/failure_text';
import { LatestReply } from '@/stores/latest_reply';
import type { ListSource } from '@/utils/list_source';
import {
  appendPage,
  canLoadMore,
  markFailed,
  NO_PAGES,
  type Pages,
  refreshFirstPage,
  startLoading,
} from './paging';

type Source<Row> = ListSource<Row> & { keyOf: (row: Row) => string };

/** List that loads page by page while the user scrolls. Keeps the server's order. */
export class PagedList<Row> {
  pages: Pages<Row> = NO_PAGES;

  readonly keyOf = (row: Row) => this.source.keyOf(row);

  private firstPageReplies = new LatestReply();
  private latestRequest = {};
  /** Identifies the latest load of the first page. Further pages that were requested before this load are ignored. */
  private start = {};
  private failedStep = this.loadFirst;
  /** Number of failed requests since the latest successful one. */
  failures = 0;

  constructor(private source: Source<Row>) {
    makeAutoObservable<this, 'source' | 'firstPageReplies' | 'latestRequest' | 'start' | 'failedStep'>(
      this,
      {
        pages: observableRef,
        source: false,
        firstPageReplies: false,
        latestRequest: false,
        start: false,
        failedStep: false,
        failures: false,
        keyOf: false,
      },
      { autoBind: true },
    );
  }

  /**
   * Loads the first page, or reloads it. A reload keeps the rows below, so that users who have scrolled down keep their
   * position.
   */
  async loadFirst() {
    const request = {};
    this.latestRequest = request;
    const acceptReply = this.firstPageReplies.startRequest();
    try {
      const rows = await this.source.fetchPage(0);
      if (!acceptReply()) return;
      this.failures = 0;
      this.start = {};
      this.show(refreshFirstPage(this.pages, rows, this.keyOf));
    } catch (failure) {
      if (request === this.latestRequest) this.handleFailure(failure, this.loadFirst);
    }
  }

  /** Replaces the row of an updated record, or adds a new record at the top. */
  applyUpdate(row: Row) {
    const { pages, keyOf } = this;
    const isSame = (one: Row) => keyOf(one) === keyOf(row);
    const isListed = pages.rows.some(isSame);
    const rows = isListed ? pages.rows.map((one) => (isSame(one) ? row : one)) : [row, ...pages.rows];
    this.show({ ...pages, rows });
  }

  async loadMore() {
    if (canLoadMore(this.pages)) await this.loadNextPage();
  }

  /** Requests a page again after it has failed to load, and shows a spinner. */
  async retry() {
    this.show(startLoading(this.pages));
    await this.failedStep();
  }

  /**
   * Requests a page again automatically after it has failed to load. If this is the first page, the error message and
   * the "Try again" button stay visible until the page has loaded.
   */
  async retryInBackground() {
    await this.failedStep();
  }

  private async loadNextPage() {
    const { start, source } = this;
    this.show(startLoading(this.pages));
    try {
      const rows = await source.fetchPage(this.pages.received);
      if (start !== this.start) return;
      this.failures = 0;
      this.show(appendPage(this.pages, rows, source.size, source.keyOf));
    } catch (failure) {
      if (start === this.start) this.handleFailure(failure, this.loadNextPage);
    }
  }

  /** Discards all rows and loads the first page. */
  async startOver() {
    this.start = {};
    this.show(NO_PAGES);
    return this.loadFirst();
  }

  private handleFailure(failure: unknown, step: () => Promise<void>) {
    this.failures += 1;
    this.failedStep = step;
    this.show(markFailed(this.pages, failureText(failure)));
  }

  private show(pages: Pages<Row>) {
    this.pages = pages;
  }
}
