/*
 * Records a fighter's position, scale and facing and his pets' positions on construction, so it
 * must be created before the movie moves them. WalkBack only starts a visible return, while
 * Restore puts everything back at once.
 */
using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.GameMovies;

/// <summary>How a fighter of the battle and his pets stood when a movie began.</summary>
sealed class FighterMark(UnitBehaviour unit)
{
    /// <summary>
    /// Compared with a squared distance: the real limit is about 0.32 units.
    /// </summary>
    const float NearEnoughSquared = 0.1f;

    readonly Vector2 _position = unit.Transform.Position;
    readonly Vector2 _scale = unit.Transform.LocalScale;
    readonly bool _isFacingRight = unit.BodyFacingAndScaleBehaviour.IsFacingRight;
    readonly List<(PetBehaviour Pet, Vector2 Position)> _pets = unit.PetBehaviours.ConvertAll(pet => (pet, pet.Transform.Position));

    public bool IsAway => Vector2.DistanceSquared(unit.Transform.Position, _position) >= NearEnoughSquared;

    public void WalkBack(float seconds)
    {
        if (!IsAway) return;

        unit.Animation.Run();
        unit.Transform.MoveTo(_position, seconds).Eased(Ease.EaseInOutSine);
    }

    public void Restore()
    {
        // A walk still under way would otherwise go on moving the unit after its position is set.
        unit.Transform.KillTweens();
        unit.Object.SetActive(true);
        (unit.Transform.Position, unit.Transform.LocalScale) = (_position, _scale);
        unit.FaceUnit(_isFacingRight);
        unit.Animation.Idle();
        foreach (var (pet, position) in _pets)
        {
            pet.Transform.Position = position;
            pet.FaceRight(_isFacingRight);
        }
    }
}
