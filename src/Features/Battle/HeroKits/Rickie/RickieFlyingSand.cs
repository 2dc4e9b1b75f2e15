using System.Collections;
using Brimvale.Features.Battle.Projectiles;

namespace Brimvale.Features.Battle.HeroKits.Rickie;

/// <summary>The clods of sand in the air: to the jug, to Rickie, at the enemies.</summary>
public sealed class RickieFlyingSand : Component
{
    /// <summary>Drawn as flying right.</summary>
    Template _clodPrefab;

    IInstantiator _instantiator;
    ProjectilesContainer _projectiles;

    void Construct(IInstantiator instantiator, ProjectilesContainer projectiles) =>
        (_instantiator, _projectiles) = (instantiator, projectiles);

    /// <summary>One clod along a curve that bends towards a point; it is gone when the routine ends, however that happens.</summary>
    public IEnumerator Fly(Vector2 start, Vector2 bend, Vector2 end, float seconds, float size = 1)
    {
        var clod = _instantiator.Instantiate<SceneObject>(_clodPrefab, start, _projectiles.Object).Transform;
        clod.LocalScale *= size;
        clod.LocalRotation = (bend - start).Degrees();
        try
        {
            yield return World.Tweens.Over(seconds, share =>
            {
                var (early, late) = (Vector2.Lerp(start, bend, share), Vector2.Lerp(bend, end, share));
                (clod.Position, clod.LocalRotation) = (Vector2.Lerp(early, late, share), (late - early).Degrees());
            }).Eased(Ease.Linear).BoundTo(clod);
        }
        finally
        {
            clod.Object.Destroy();
        }
    }
}
