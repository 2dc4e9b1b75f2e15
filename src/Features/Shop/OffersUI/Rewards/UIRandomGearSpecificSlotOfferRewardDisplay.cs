using Brimvale.Common.Localization;
using Brimvale.Common.Rewards;
using Brimvale.UI.Widgets;

namespace Brimvale.UI.Offers;

/// <summary>Some piece for one slot, as a row of a popup.</summary>
public sealed class UIRandomGearSpecificSlotOfferRewardDisplay : AOfferGearDisplay
{
    UITile _gearBackgroundImage;

    /// <summary>With the rarity as {0} and the slot as {1}.</summary>
    StringWithTranslation _randomString;

    public override void Display(IRewardInfo rewardInfo)
    {
        var reward = (IRandomGearSpecificSlotRewardInfo)rewardInfo;
        var rarity = RarityOf(reward);
        (_gearBackgroundImage.Frame, _gearBackgroundImage.Icon) = (rarity.BackgroundIcon, GetSlotSprite(reward.GetSlotType()));
        _nameText?.Value =
            _localizationService.GetTranslation(_randomString, GetColorizedRarityString(rarity), NameOf(reward.GetSlotType()));
    }
}
