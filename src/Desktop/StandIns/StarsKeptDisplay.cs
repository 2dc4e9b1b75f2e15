/*
 * Shows the pending purple stars less those still flying here, so that the number grows as they
 * land. Listen subscribes to both services and counts the waiting flights into _flying; each
 * landing lowers it by one, and the end of the flights clears it.
 */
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
    IRewardFlyService _flights;
    int _flying;

    protected override ERewardType Kind => ERewardType.PurpleStar;
    /// <summary>
    /// With 10 pending and 4 in the air it shows 6, then 7 after the first landing.
    /// </summary>
    protected override BigInteger Amount => _packs.GetPendingPurpleStars() - _flying;

    void Construct(IPurpleStarsDailyPacksService packs, IPopupTextMessageService messages, ILocalizationService texts,
        IRewardFlyService flights) => (_packs, _messages, _texts, _flights) = (packs, messages, texts, flights);

    // The stars of the last battle are counted as they land.
    protected override void Listen(bool listen)
    {
        // Unsubscribing first keeps a repeated Listen(true) from counting each landing twice.
        _packs.OnPurpleStarCollected -= OnStarLanded;
        _flights.RequestCloseRewardFly -= OnFlightEnded;
        if (!listen) return;
        _packs.OnPurpleStarCollected += OnStarLanded;
        _flights.RequestCloseRewardFly += OnFlightEnded;
        var waiting = _flights.GetPendingRewards().Where(flight => flight.Destination == RewardFlyDestination.DailyPacks);
        _flying = waiting.Sum(flight => flight.OverrideAmount);
    }

    /// <summary>
    /// The argument is evaluated before Refresh runs, so Amount already sees the new count.
    /// Stopping at 0 keeps an extra landing from showing more than is pending.
    /// </summary>
    void OnStarLanded() => Refresh(_flying = Math.Max(_flying - 1, 0));
    void OnFlightEnded() => Refresh(_flying = 0);

    void BUTTON_Explain() => _messages.ShowMessage(_texts.GetTranslation("stars.kept"), MessageSeconds);
}
