/*
 * Either opens an exchange panel for exactly the missing tokens or diamonds, or refuses with a
 * sound and a short message. The amounts come from GetMissingAmount, so the two offers expect a
 * cost the player can't afford.
 */
using Brimvale.Common.Audio;
using Brimvale.Common.Costs;
using Brimvale.Common.Currencies;
using Brimvale.Common.Localization;
using Brimvale.Common.PanelService;
using Brimvale.Common.PopupTextMessage;
using Brimvale.Common.Rewards;

namespace Brimvale.UI.HeroesPanel;

/// <summary>What the heroes' screens answer when something cannot be bought.</summary>
public sealed class HeroShortfalls(
    IPanelService panels, IRewardsService rewards, IPopupTextMessageService messages, ILocalizationService texts, IAudioService audio)
{
    const float MessageSeconds = 2;

    public void OfferTokens(ICostInfo cost) =>
        panels.Open<ICurrencyExchangePanel>(new CurrencyExchangePanelData([rewards.CreateHeroTokensReward(cost.GetMissingAmount())]));

    public void OfferDiamonds(ICostInfo cost) =>
        panels.Open<IDiamondsExchangePanel>(new DiamondsExchangePanelData((long)cost.GetMissingAmount()));

    /// <summary>
    /// The key names a translation, and the details fill the gaps in its text.
    /// </summary>
    public void Refuse(string key, params object[] details)
    {
        audio.PlaySfx("error");
        messages.ShowMessage(texts.GetTranslation(key, details), MessageSeconds);
    }
}
