using System.Numerics;
using Brimvale.Common.CardUpgrades;
using Brimvale.Common.Localization;
using Brimvale.Common.PopupTextMessage;
using Brimvale.Common.Rewards;
using Brimvale.UI.Widgets;

namespace Brimvale.Desktop.StandIns;

/// <summary>In place of the row of daily packs: counts the purple stars that wait for them.</summary>
public sealed class StarsKeptDisplay : UICurrencyDisplay
{
    const float MessageSeconds = 2;

    IPurpleStarsDailyPacksService _packs;
    IPopupTextMessageService _messages;
    ILocalizationService _texts;

    protected override ERewardType Kind => ERewardType.PurpleStar;
    protected override BigInteger Amount => _packs.GetPendingPurpleStars();

    void Construct(IPurpleStarsDailyPacksService packs, IPopupTextMessageService messages, ILocalizationService texts) =>
        (_packs, _messages, _texts) = (packs, messages, texts);

    // Stars are only won in battle, and their arrival at home refreshes the counter.
    protected override void Listen(bool listen) { }

    void BUTTON_Explain() => _messages.ShowMessage(_texts.GetTranslation("stars.kept"), MessageSeconds);
}
