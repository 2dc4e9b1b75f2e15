/*
 * Looks up the bundle's definition by the reward's id and shows its icon and name.
 */
using Brimvale.Common.CardUpgrades;
using Brimvale.Common.Rewards;
using Brimvale.Engine.Interface;

namespace Brimvale.UI.Common.RewardsDisplay;

/// <summary>A bundle of shards.</summary>
public sealed class UICardUpgradePackRewardDisplay : UIRewardDisplayItemBase
{
    Image _icon;
    ICardUpgradePackService? _packs;

    void Initialize(ICardUpgradePackService? packs = null) => _packs = packs;

    public override void Display(IRewardInfo rewardInfo)
    {
        // The cast throws for another kind of reward.
        var id = ((ICardUpgradePackRewardData)rewardInfo).GetCardUpgradePackDefinitionId();
        // A missing service, item or definition ends here alike, with the icon and name left
        // untouched.
        if (_packs?.GetCardUpgradePackServiceItem(id)?.GetCardUpgradePackDefinition() is not { } pack)
        {
            Log.Error($"No CardUpgrade Pack Service Found with id {id}");
            return;
        }

        _icon.Sprite = pack.GetIcon();
        _nameText?.Key = pack.GetName();
    }
}
