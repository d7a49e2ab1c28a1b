/*
 * Converts products and instruments from the engine's field names to those of the web
 * configuration, keeping only the fields that the result types pick.
 */
import type { InstrumentConfig, ProductConfig, ProductType } from '@/config/web_config';

/** A product in the engine's format. */
export type EngineProduct = { ProductId: number; ProductType: string };

/** An instrument in the engine's format. */
export type EngineInstrument = {
  InstrumentId: number;
  Product1: number;
  Product2: number;
  Product2Symbol: string;
  QuantityIncrement: number;
  PriceIncrement: number;
};

/**
 * The cast affects only the static type; the engine's string is passed on unchanged.
 */
export const toProduct = (product: EngineProduct): Pick<ProductConfig, 'productId' | 'type'> => ({
  productId: product.ProductId,
  type: product.ProductType as ProductType,
});

type Market = Pick<InstrumentConfig, 'id' | 'product1Id' | 'product2Id' | 'product2Symbol'>;

/**
 * The engine's `InstrumentId` becomes `id`, not `instrumentId`. Both increments are left out.
 */
export const toMarket = (instrument: EngineInstrument): Market => ({
  id: instrument.InstrumentId,
  product1Id: instrument.Product1,
  product2Id: instrument.Product2,
  product2Symbol: instrument.Product2Symbol,
});
