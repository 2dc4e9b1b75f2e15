/*
 * Lets a drop hop from the fallen enemy to its landing place and squash there, until the
 * collecting side takes it by ConsumeWorldPosition, which destroys it.
 */
namespace Brimvale.Features.Battle.Pantheon;

/// <summary>A flame of glory on the ground.</summary>
public sealed class VictoryWavesGloryWorldDropBehaviour : Component
{
    Transform _visualRoot;
    float _dropDuration = 0.4f;
    float _dropHeight = 0.55f;

    public void Initialize(Vector2 spawnPosition, Vector2 landingPosition)
    {
        Transform.Position = spawnPosition;
        Transform.JumpTo(landingPosition, _dropHeight, _dropDuration).OnComplete(Squash);
    }

    /// <summary>Takes the drop off the ground, and says where it lay.</summary>
    public Vector2 ConsumeWorldPosition()
    {
        // Finishing the jump puts a drop taken in mid-air at its landing place before the position
        // is read. The visual root comes second, so that a squash begun by that landing is ended
        // too.
        Transform.KillTweens(complete: true);
        _visualRoot.KillTweens(complete: true);
        var position = Transform.Position;
        Object.Destroy();
        return position;
    }

    void Squash()
    {
        _visualRoot.LocalScale = Vector2.One;
        World.Tweens.Sequence()
            .Then(_visualRoot.ScaleTo(new Vector2(1.1f, 0.9f), 0.07f).Eased(Ease.EaseOutQuad))
            .Then(_visualRoot.ScaleTo(1, 0.08f).Eased(Ease.EaseOutBack))
            .BoundTo(_visualRoot);
    }
}
