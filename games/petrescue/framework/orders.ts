import { LOGD, LOGE, onHost } from './host';
import { SystemInfo, UserInfo } from './records';
import { Util } from './Util';

const header = { 'content-type': 'application/x-www-form-urlencoded' };
const CHARGE_TYPE = 'wxapp.iap';

interface Order {
  prodId: string;
  prodPrice: number;
  prodName: string;
  prodCount?: number;
  extraProdId: string;
  appInfo: object;
  chargeType: string;
  gameId: string;
  mustcharge?: number;
}

const buyer = () => {
  const { appId, wxAppId, clientId } = SystemInfo;
  return { userId: UserInfo.userId, appId, wxAppId, clientId, imei: 'null', uuid: Util.getLocalUUID() };
};

/** Purchases through the host's payment. Nothing is granted here. */
export const orders = {
  createOrder(
    prodId: string,
    prodPrice: number,
    prodName: string,
    prodCount?: number,
    extraProdId = '',
    appInfo: object = {},
  ): void {
    const { gameId } = SystemInfo;
    const chargeType = CHARGE_TYPE;
    orders.rechargeOrder({
      prodId,
      prodPrice,
      chargeType,
      gameId,
      prodName,
      prodCount,
      appInfo,
      extraProdId,
    });
  },

  rechargeOrder({ extraProdId, prodCount = 1, mustcharge = 1, ...order }: Order): void {
    onHost('ZanduSDK.rechargeOrder', (host) => {
      const { loginUrl, hall_version, olderHallVersion } = SystemInfo;
      const version = hall_version === olderHallVersion ? 'v4' : 'v5';
      host.request({
        url: `${loginUrl}open/${version}/pay/order`,
        method: 'POST',
        header,
        data: { ...buyer(), ...order, prodCount, mustcharge, prodOrderId: extraProdId },
        success({ data }) {
          const { code, chargeInfo } = data?.result ?? {};
          if (code !== 0) return;
          const { chargeTotal, chargeCoin, chargeData } = chargeInfo;
          const confirm = (): void =>
            orders.orderCallFunc(chargeData.notifyUrl, chargeData.platformOrderId, chargeCoin);
          if (chargeData.mustcharge === 0) confirm();
          else if (chargeData.mustcharge === 1) pay(chargeData, chargeTotal, confirm);
        },
      });
    });
  },

  /** Tells the service that the order was paid. */
  orderCallFunc(notifyUrl: string, platformOrderId: string, _chargeCoin: number): void {
    onHost('ZanduSDK.orderCallFunc', (host) => {
      host.request({
        url: notifyUrl,
        method: 'POST',
        header,
        data: { ...buyer(), platformOrderId },
        fail: (failure) =>
          LOGE('', `file = [Recharge] fun = [OrderCallFun] 充值失败 params = ${JSON.stringify(failure)}`),
      });
    });
  },

  cancelOrder(platformOrderId: string): void {
    onHost('ZanduSDK.cancelOrder', (host) => {
      const { loginUrl, appId, clientId } = SystemInfo;
      host.request({
        url: `${loginUrl}open/v4/pay/cancelorder`,
        method: 'POST',
        header,
        data: { platformOrderId, appId, userId: UserInfo.userId, clientId, payType: CHARGE_TYPE },
        success: (answer) => LOGD('', `zandu cancelOrder success, params:${JSON.stringify(answer)}`),
        fail: (failure) => LOGD('', `zandu cancelOrder fail, params:${JSON.stringify(failure)}`),
      });
    });
  },
};

interface ChargeData {
  platformOrderId: string;
  mode: string;
  env: number;
  offerId: string;
  platform: string;
  zoneId: string;
}

function pay(charge: ChargeData, chargeTotal: number, confirm: () => void): void {
  const { mode, env, offerId, platform, zoneId, platformOrderId } = charge;
  onHost('ZanduSDK.rechargeOrder', (host) => {
    host.requestMidasPayment({
      mode,
      env,
      offerId,
      buyQuantity: 10 * chargeTotal,
      platform,
      currencyType: 'CNY',
      zoneId,
      success: confirm,
      fail(failure) {
        LOGE('', `米大师支付 fail params = ${JSON.stringify(failure)}`);
        if (failure?.errCode === 1) orders.cancelOrder(platformOrderId);
      },
    });
  });
}
