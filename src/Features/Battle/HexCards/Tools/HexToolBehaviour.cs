using Brimvale.Common.HexCards;
using Brimvale.Features.Battle.Flow;

namespace Brimvale.Features.Battle.HexCards;

/// <summary>A card that puts a tool beside its lane's hero. The tool walks on with him from wave to wave.</summary>
public abstract class HexToolBehaviour : HexBehaviour
{
    /// <summary>Where a tool waits that nobody owns.</summary>
    static readonly Vector2 OutOfSight = new(-100, 0);

    HexToolVisuals _hexToolVisuals;

    /// <summary>How far in front of the hero it stands.</summary>
    float _visualsXOffsetFromPlayerPosition = 2.25f;

    IEnvironmentScrollAnimationConfig _scroll;

    protected HexToolVisuals Tool => _hexToolVisuals;

    void Construct(IEnvironmentScrollAnimationConfig scroll) => _scroll = scroll;

    protected override void OnCreated()
    {
        base.OnCreated();
        Lane.OnHidingLane += HandleLaneHiding;
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        Lane.OnHidingLane -= HandleLaneHiding;
    }

    protected override void HandleActivationStatChange(BigFloat value)
    {
        if (value > 0) RepositionVisuals();
        else SpawnCloneVisualsAndMoveVisualsToNextWave();
    }

    protected override void OnWaveEnded() => SpawnCloneVisualsAndMoveVisualsToNextWave();

    /// <summary>Puts the tool in its place, where a new one appears when the card's trail arrives.</summary>
    protected virtual void RepositionVisuals()
    {
        PlaceBesideHero();
        Tool.TryDestroyBehindClone();
        if (!Tool.IsActive) AppearWithTrail();
        Tool.MakeActive(animated: true);
    }

    protected void PlaceBesideHero() =>
        Tool.Transform.Position = Hero.Transform.Position + new Vector2(_visualsXOffsetFromPlayerPosition, 0);

    protected void AppearWithTrail()
    {
        var place = Tool.VisualsContainer.Position;
        Tool.AwaitLanding();
        Registry.RegisterWorldPosition(null, Lane.LaneId, place, HexAnimationTrailRole.EndPoint, null, _ => Tool.Land());
    }

    void SpawnCloneVisualsAndMoveVisualsToNextWave()
    {
        if (Read(ActivationAttribute) > 0)
        {
            Tool.SpawnBehindClone();
            Tool.Transform.Position += new Vector2(_scroll.GetPlayerOffset(), 0);
            return;
        }

        // A theft lets a trail start here.
        Registry.RegisterWorldPosition(null, Lane.LaneId, Tool.VisualsContainer.Position, HexAnimationTrailRole.StartPoint);
        Tool.TryDestroyBehindClone();
        Tool.Transform.Position += OutOfSight;
    }

    void HandleLaneHiding() => Tool.Object.SetActive(false);
}
