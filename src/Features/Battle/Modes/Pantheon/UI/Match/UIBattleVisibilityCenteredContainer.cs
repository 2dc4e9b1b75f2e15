using Brimvale.Common.Pantheon;
using Brimvale.Engine.Interface;

namespace Brimvale.Features.Battle.Pantheon;

/// <summary>Keeps its pieces on the seam between the lanes, and rides with it to the window's edge when one lane is left.</summary>
public sealed class UIBattleVisibilityCenteredContainer : Component
{
    /// <summary>As fast as the sceneries behind it.</summary>
    const float SecondsToEdge = 0.25f;

    /// <summary>False for what marks the lower lane's other edge, and stays there.</summary>
    bool _ridesToEdge = true;

    List<SceneObject> _toHideWhenOnePlayerLeft = [];

    /// <summary>Rides along, and is gone once it has arrived.</summary>
    List<SceneObject> _toHideAtEdge = [];

    IPantheonBattleLevelBehaviour _battle;
    IPantheonBattleConfig _config;

    /// <summary>From the upper edge of the picture that screens are measured on, which rests on the window's lower edge.</summary>
    float _y;

    static float HalfPicture => Placement.Picture.Height / 2;

    float AtRest => GetY(EBattleAreaVisibility.BestVisibility);

    void Construct(IPantheonBattleLevelBehaviour battle, IPantheonBattleConfig config) => (_battle, _config) = (battle, config);

    protected override void OnCreated()
    {
        _y = AtRest;
        _battle.OnBattleAreaVisibilityChanged += AdjustPosition;
        _battle.OnPlayerLost += LeaveOnePlayer;
        _battle.OnOpponentLost += LeaveOnePlayer;
    }

    protected override void OnDestroyed()
    {
        _battle.OnPlayerLost -= LeaveOnePlayer;
        _battle.OnOpponentLost -= LeaveOnePlayer;
        _battle.OnBattleAreaVisibilityChanged -= AdjustPosition;
    }

    float GetY(EBattleAreaVisibility visibility) => HalfPicture * (1 - _config.GetUICenterYPositionForCenteredLayout(visibility));

    void AdjustPosition(EBattleAreaVisibility visibility) =>
        MoveTo(GetY(visibility), _config.BattleAreaVisibilityChangeDuration).Eased(_config.BattleAreaVisibilityChangeInEase);

    void LeaveOnePlayer()
    {
        _battle.OnPlayerLost -= LeaveOnePlayer;
        _battle.OnOpponentLost -= LeaveOnePlayer;
        _battle.OnBattleAreaVisibilityChanged -= AdjustPosition;
        if (!_ridesToEdge) return;

        // A taller window has its sky above the picture.
        var top = HalfPicture * (1 - _config.OnePlayerModeUICenterYPositionForCenteredLayout);
        MoveTo(top - (World.Screen.Size.Y - Placement.Picture.Height), SecondsToEdge)
            .Eased(_config.BattleAreaVisibilityChangeOutEase).After(_config.DelayBeforeBonusModeCameraTurnsOn)
            .OnComplete(() => SetInactive(_toHideAtEdge));
        World.Tweens.Call(_config.DelayBeforeBonusModeCameraTurnsOn, () => SetInactive(_toHideWhenOnePlayerLeft))
            .InRealTime().BoundTo(Object);
    }

    static void SetInactive(List<SceneObject> objects)
    {
        foreach (var each in objects) each.SetActive(false);
    }

    Tween MoveTo(float y, float seconds)
    {
        World.Tweens.Kill(this);
        return World.Tweens.To(() => _y, Place, y, seconds).InRealTime().BoundTo(this);
    }

    void Place(float y)
    {
        _y = y;
        Transform.LocalPosition = new Vector2(0, y - AtRest);
    }
}
