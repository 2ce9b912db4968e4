import { publishers } from '#deployment';

/** The texts that players agree to. The publisher's name, address and dates are deployment settings. */

const agreement = `1、您应当按照本协议以及我们日后公布的各项规则使用我们的产品和服务；不同意其中任何内容时，您可以随时停止使用。
2、您可以就产品和服务向我们提出意见和建议，我们会认真对待并尽力改进。
3、您应当遵守有关互联网信息发布的法律、法规，不得利用本游戏制作、复制或传播违法内容，并对自己发布的信息独立承担责任。
4、遇到问题时您可以随时与客服人员沟通，但不得辱骂、威胁或攻击客服人员，也不得冒充官方人员欺骗其他用户。
5、您应当妥善保管自己的账号和密码；因您主动泄露或保管不当而造成的后果，由您自行承担。
6、您对自己在游戏中的一切言论和行为负责；未满十八周岁的用户应当在监护人的陪同下阅读本协议，并在其同意后使用本游戏。`;

const privacy = `我们尊重并保护所有用户的个人隐私。为了向您提供稳定、有趣的游戏服务，我们会按照本隐私政策的规定使用您的信息，并以高度的勤勉和审慎对待它们。除本政策另有规定外，未经您事先许可，我们不会将这些信息对外披露或提供给第三方。我们会适时更新本政策，您同意用户协议即视为您已经同意本政策的全部内容。

1、适用范围
（a）您使用本游戏时，我们会自动接收并记录您手机上的部分信息，包括设备型号、操作系统版本、设备标识、网络类型、使用语言以及访问日期和时间；
（b）为了保存您的进度，我们会在您的手机上记录关卡、金币、皮肤和设置等游戏数据，清除应用数据后这些记录随之删除；
（c）您在游戏中观看广告时，广告服务方可能为了展示和统计广告而读取设备标识和网络信息。

2、信息的使用
（a）我们不会向任何无关的第三方出售、出租或分享您的个人信息，除非事先得到您的许可；
（b）在以下情况中，我们会依据您的意愿或者法律的规定披露您的信息：经您事先同意；为提供您所要求的服务而必须与合作方共享；根据法律、法规的规定，或者行政、司法机关依法提出的要求；
（c）如果您违反有关法律、法规或者我们的用户协议，需要向第三方披露时，我们只提供处理该事项所必需的内容。

3、信息安全
（a）我们采取加密传输、访问控制等措施，防止您的信息丢失、被滥用或者被篡改，但请您理解，在信息网络上不存在绝对完善的安全措施；
（b）在进行交易或者与他人交往时，请妥善保护自己的个人信息，仅在必要时才向他人提供；
（c）如果您发现自己的个人信息泄露，尤其是账号和密码泄露，请立即通过本政策末尾的方式与我们联系，以便我们采取相应措施；您也可以随时联系我们，查询、更正或删除您的信息。`;

// What stands above and below them differs from publisher to publisher.

const agreementTopArr = publishers.map(
  ({ name }) => `本协议由您与${name}（下称“我们”）就我们所开发的产品和提供的服务共同订立。`,
);
const privacyTopArr = publishers.map(
  ({ name }) => `《${name}隐私政策》（下称“本政策”）由您与${name}（下称“我们”）共同缔结，具有合同效力。`,
);
const agreementBottomArr = publishers.map(
  ({ address, email, updated, effective }) =>
    `公司地址：${address}\n联系邮箱：${email}\n更新日期：${updated}\n生效日期：${effective}`,
);
// The first publisher's policy has never been changed.
const privacyBottomArr = agreementBottomArr.map((text, index) =>
  index === 0 ? text.replace(/更新日期：.*\n/, '') : text,
);

/** The user agreement (type 1) or the privacy policy (any other) of the publisher by number, 1 to 3. */
export function agreementText(type: number, protocoltype: number): string {
  const index = publishers[protocoltype - 1] ? protocoltype - 1 : 0;
  return type === 1
    ? `\n\n${agreementTopArr[index]}\n${agreement}\n${agreementBottomArr[index]}`
    : `\n\n${privacyTopArr[index]}\n${privacy}\n${privacyBottomArr[index]}`;
}
