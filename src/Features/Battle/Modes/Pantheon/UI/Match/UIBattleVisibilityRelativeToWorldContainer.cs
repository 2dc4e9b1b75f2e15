using Brimvale.Common.Pantheon;
using Brimvale.Engine.Interface;

namespace Brimvale.Features.Battle.Pantheon;

/// <summary>As high as one of the lanes is shown, whatever the layout. Its box hangs on the window's upper edge, or on the seam.</summary>
public sealed class UIBattleVisibilityRelativeToWorldContainer : Component
{
    bool _isTopContainer = true;

    IPantheonBattleLevelBehaviour _battle;
    IPantheonBattleConfig _config;
    Box _box;

    void Construct(IPantheonBattleLevelBehaviour battle, IPantheonBattleConfig config) => (_battle, _config) = (battle, config);

    protected override void OnCreated()
    {
        _box = GetComponent<Box>()!;
        _battle.OnBattleAreaVisibilityChanged += AdjustSize;
        AdjustSize(EBattleAreaVisibility.BestVisibility, animated: false);
    }

    protected override void OnDestroyed() => _battle.OnBattleAreaVisibilityChanged -= AdjustSize;

    void AdjustSize(EBattleAreaVisibility visibility) => AdjustSize(visibility, animated: true);

    void AdjustSize(EBattleAreaVisibility visibility, bool animated)
    {
        // The sky of a taller window belongs to the upper lane.
        var height = _isTopContainer
            ? _config.GetUITopContainerHeightForLayout(visibility) + World.Screen.Size.Y - Placement.Picture.Height
            : _config.GetUIBottomContainerHeightForLayout(visibility);
        World.Tweens.Kill(this);
        if (!animated) SetHeight(height);
        else World.Tweens.To(() => _box.Size.Y, SetHeight, height, _config.BattleAreaVisibilityChangeDuration).InRealTime().BoundTo(this)
            .Eased(_config.BattleAreaVisibilityChangeInEase);
    }

    void SetHeight(float height) => _box.Size = _box.Size with { Y = height };
}
