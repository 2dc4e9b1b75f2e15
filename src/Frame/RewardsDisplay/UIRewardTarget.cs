using System.Numerics;
using Brimvale.Common.Rewards;
using Brimvale.Engine.Interface;

namespace Brimvale.UI.Common.RewardsDisplay;

/// <summary>The place to which the icons of one kind of reward fly while it is enabled.</summary>
[Element("RewardTarget")]
public sealed class UIRewardTarget : Box
{
    IRewardIconsService? _icons;

    public UIRewardTarget() => (Size, Loose) = (Vector2.One, true);

    /// <summary><see cref="ERewardType.NotSet"/> takes every kind that has no place of its own.</summary>
    public ERewardType Kind { get; set; }

    void Construct(IRewardIconsService? icons = null) => _icons = icons;

    // Asked again and again, since the place is free only once an earlier counter of the kind has gone.
    protected override void OnUpdate() => _icons?.RegisterTargetProvider(Kind, Transform);

    protected override void OnEnabled()
    {
        base.OnEnabled();
        OnUpdate();
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        if (_icons != null && _icons.TryGetTarget(Kind, out var target) && target == Transform) _icons.UnregisterTargetProvider(Kind);
    }
}
