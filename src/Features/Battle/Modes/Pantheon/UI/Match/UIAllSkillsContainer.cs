using Brimvale.Common.Pantheon;

namespace Brimvale.Features.Battle.Pantheon;

/// <summary>The tray itself: low in a fight, high when it is looked into.</summary>
public sealed class UIAllSkillsContainer : Component
{
    float _expandedHeight = 528;
    float _shrunkenHeight = 250;

    /// <summary>Points to where the tray goes next.</summary>
    Transform _arrow;

    IPantheonBattleConfig _config;

    void Construct(IPantheonBattleConfig config) => _config = config;

    public void AdjustVisibility(EBattleAreaVisibility visibility, bool animated)
    {
        var isLow = visibility == EBattleAreaVisibility.BestVisibility;
        var seconds = animated ? _config.BattleAreaVisibilityChangeDuration : 0;
        Transform.KillTweens();
        Transform.MoveLocalTo(new Vector2(0, isLow ? 0 : _shrunkenHeight - _expandedHeight), seconds)
            .Eased(_config.BattleAreaVisibilityChangeInEase).InRealTime();
        _arrow.KillTweens();
        _arrow.RotateLocalTo(visibility == EBattleAreaVisibility.MediumVisibility ? 180 : 0, seconds).InRealTime();
    }
}
