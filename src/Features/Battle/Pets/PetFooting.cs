/*
 * Presents a pet as a crowd member that can be moved, and turns a request to step aside into a
 * run.
 */
namespace Brimvale.Features.Battle.Units;

/// <summary>Where a pet stands in a crowd.</summary>
sealed class PetFooting(PetBehaviour pet, CrowdStage stage, LevelBounds bounds) : ICrowdMember
{
    const float SolidWidth = 0.8f;

    static readonly Vector2 Margin = new(0.4f, 0.2f);

    public Silhouette Silhouette =>
        Silhouette.Of(pet.Animation.Character, pet.Transform.Position, SolidWidth, bar: default).Resized(stage.Scale, stage.TargetScale);

    public bool StandsFirm => false;

    // It keeps to its hero's half.
    public Rect GetOwnSide()
    {
        var (x, y) = (bounds.LevelBoundsX, bounds.LevelBoundsY);
        // With x from -4 to 4 and y from -2 to 2, this spans (-3.6, -1.8) to (-0.4, 1.8).
        return Rect.FromCorners(new Vector2(x.Min, y.Min) + Margin, new Vector2((x.Min + x.Max) / 2, y.Max) - Margin);
    }

    public void StepAside(Vector2 place) => pet.RunTo(place, UnitFooting.RunSeconds);
}
