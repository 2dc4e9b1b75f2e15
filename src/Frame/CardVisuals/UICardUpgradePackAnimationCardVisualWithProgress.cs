/*
 * Plays the reveal of shards won from a pack: Display looks up the card and sets its bar back to
 * the earlier count, then CountToTargetValue runs the inherited amount count and moves the bar. A
 * reward without a card item only gets the inherited part.
 */
using System.Collections;
using System.Numerics;
using Brimvale.Common.CardUpgrades;
using Brimvale.Common.Rewards;
using Brimvale.UI.Widgets;

namespace Brimvale.UI.Cards;

/// <summary>Shards out of a card pack, on their card: its bar starts where it stood before them. The shards are granted first.</summary>
public sealed class UICardUpgradePackAnimationCardVisualWithProgress : UICardUpgradePackRewardWithAmount
{
    RevampUISkillCardItemWithProgress _visual;

    ICardUpgradeService _cardUpgrades;
    ICardUpgradeServiceItem? _currentItem;

    void Initialize(ICardUpgradeService cardUpgrades) => _cardUpgrades = cardUpgrades;

    public override void Display(IRewardInfo rewardInfo)
    {
        base.Display(rewardInfo);
        _currentItem = rewardInfo is ISpecificCardUpgradeRewardInfo shards ? _cardUpgrades.GetServiceItem(shards.GetSkillCardId()) : null;
        if (_currentItem is null) return;
        _visual.SetData(_currentItem.CardDefinition, animateReveal: false);
        // ShardsAmount already includes the gain, so with 12 shards after winning 5 the bar starts
        // at 7.
        _visual.SetProgressWithCustomCardsAmount(_currentItem.ShardsAmount - TargetValue);
    }

    protected override IEnumerator CountToTargetValue()
    {
        if (_currentItem is { ShardsAmount: 0 } && TargetValue == 1)
        {
            _amountText.SetKey("cardview.new");
            // OnEnabled left this text at scale zero and the inherited count is skipped here, so
            // it needs a size of its own.
            _amountText.Transform.LocalScale = new Vector2(3);
            _amountText.Transform.ScaleTo(1, 0.33f).Eased(Ease.EaseOutBack).InRealTime();
            yield break;
        }

        yield return base.CountToTargetValue();
        // Also ends here for a null item, which has no bar to move.
        if (_currentItem is not { ShardsAmount: var shards }) yield break;
        yield return this.CountUp(shards - TargetValue, shards, _visual.SetProgressWithCustomCardsAmount);
    }
}
