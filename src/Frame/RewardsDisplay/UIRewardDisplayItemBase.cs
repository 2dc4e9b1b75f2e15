using Brimvale.Common.Rewards;
using Brimvale.Engine.Interface;
using Brimvale.UI.Widgets;

namespace Brimvale.UI.Common.RewardsDisplay;

/// <summary>The base of every reward widget. It gives those of its parts that the template has the look of the reward's kind.</summary>
public abstract class UIRewardDisplayItemBase : Component
{
    protected Text? _nameText;
    RewardLooks? _looks;
    UITile? _tile;
    Image? _picture;
    Text? _rarityText;

    /// <summary>The kind that it is shown for; one widget serves many.</summary>
    internal ERewardType RewardType { private get; set; }

    public ERewardType GetRewardType() => RewardType;

    public virtual void Display(IRewardInfo rewardInfo)
    {
        if (_looks?.Find(rewardInfo) is not { } look) return;
        _tile?.Rarity = look.Rarity;
        _tile?.Icon = look.Icon;
        _picture?.Sprite = look.LargeIcon ?? look.Icon;
        _nameText?.Key = look.Name.Key;
        _rarityText?.Key = $"rarity.{look.Rarity}";
        _rarityText?.Color = look.Highlight;
    }
}

/// <summary>A reward that its kind's look says everything about.</summary>
public sealed class UIDefaultRewardDisplay : UIRewardDisplayItemBase;
