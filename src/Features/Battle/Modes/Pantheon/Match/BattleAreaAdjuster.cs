using Brimvale.Common.Pantheon;
using Brimvale.Engine.Drawing;
using Brimvale.Engine.Interface;
using Brimvale.Features.Battle.Lanes;

namespace Brimvale.Features.Battle.Pantheon;

/// <summary>
/// Shows more or less of the two lanes beside the panels. The lanes stand still: it moves its own object, which carries the camera, and
/// the seam at which their sceneries meet.
/// </summary>
public sealed class BattleAreaAdjuster : Component
{
    const float SeamSeconds = 0.25f;

    /// <summary>Units beyond the edge of the picture, where no tremble shows a seam.</summary>
    const float OutOfSight = 1;

    Lane _topLane;
    Lane _bottomLane;

    IPantheonBattleLevelBehaviour _battle;
    IPantheonBattleConfig _config;
    float _height;

    /// <summary>How far the lanes have made way for a panel.</summary>
    float _offset;

    void Construct(IPantheonBattleLevelBehaviour battle, IPantheonBattleConfig config) => (_battle, _config) = (battle, config);

    protected override void OnCreated()
    {
        _height = Transform.Position.Y;
        _battle.OnBattleAreaVisibilityChanged += Adjust;
        _battle.PlayerLaneLevelBehaviour.OnHidingLane += HideBottomLane;
        _battle.OpponentLaneLevelBehaviour.OnHidingLane += HideTopLane;
    }

    protected override void OnDestroyed()
    {
        _battle.OnBattleAreaVisibilityChanged -= Adjust;
        _battle.PlayerLaneLevelBehaviour.OnHidingLane -= HideBottomLane;
        _battle.OpponentLaneLevelBehaviour.OnHidingLane -= HideTopLane;
    }

    // In a taller window the lanes rest on the panels below them, and the sky grows.
    protected override void OnUpdate()
    {
        var sky = (World.Screen.Size.Y - Placement.Picture.Height) / 2 / (Camera.PixelsPerUnit * World.Camera.Zoom);
        Transform.Position = Transform.Position with { Y = _height + sky - _offset };
    }

    void Adjust(EBattleAreaVisibility visibility)
    {
        World.Tweens.Kill(this);
        World.Tweens.To(() => _offset, offset => _offset = offset, _config.GetYWorldMaskOffset(visibility),
            _config.BattleAreaVisibilityChangeDuration).Eased(_config.BattleAreaVisibilityChangeInEase).InRealTime().BoundTo(this);
    }

    // In the world y points up, so what a rectangle calls its bottom is the window's upper edge.
    void HideTopLane() => MoveSeamTo(World.Camera.VisibleArea.Bottom + OutOfSight);

    void HideBottomLane() => MoveSeamTo(World.Camera.VisibleArea.Top - OutOfSight);

    void MoveSeamTo(float height) => World.Tweens.Between(_bottomLane.Top, height, SeamSeconds, PlaceSeam).InRealTime().BoundTo(_topLane);

    void PlaceSeam(float height)
    {
        _bottomLane.UpperEdge = height - _bottomLane.Transform.Position.Y;
        _topLane.LowerEdge = height - _topLane.Transform.Position.Y;
    }
}
