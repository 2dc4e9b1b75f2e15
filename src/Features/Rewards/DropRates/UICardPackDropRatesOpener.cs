/*
 * Links a pack's tile to the odds panel: while this component is enabled, a request from the tile
 * opens IPackCardDropRatesPanel for the pack it names. Each subscription is undone on disable, so
 * enabling again doesn't open it twice.
 */
using Brimvale.Common.PanelService;
using Brimvale.Common.RewardPacks;
using Brimvale.UI.Common.RewardsDisplay;

namespace Brimvale.UI.CardPacks;

/// <summary>Opens the odds that a pack's tile asks for.</summary>
public sealed class UICardPackDropRatesOpener : Component
{
    UICardPackDisplay _cardPackDisplay;
    IPanelService _panels;

    void Construct(IPanelService panels) => _panels = panels;

    protected override void OnEnabled() => _cardPackDisplay.OnDropRatesRequested += Open;

    protected override void OnDisabled() => _cardPackDisplay.OnDropRatesRequested -= Open;

    void Open(PackCardRewardData pack) => _panels.Open<IPackCardDropRatesPanel>(new UIPackCardDropRatesPanelData(pack));
}
