/*
 * Sends the hero's active pets, or a single one of them, to a target. SetOff starts a tween for
 * each pet, and Play then waits for the duration rather than for the tweens. A skip completes
 * these tweens, and starts them first if the delay was not yet over.
 */
using System.Collections;
using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.GameMovies;

/// <summary>The pets of the player's hero run somewhere.</summary>
public sealed class MovePetsActData : BaseScenarioActData
{
    public float Duration;
    public Vector2 Position;

    /// <summary>The position is each pet's way; otherwise it is the place where all meet.</summary>
    public bool RelativePosition = true;

    public bool TurnToDirection = true;
    public Ease MoveEase = Ease.EaseOutQuad;

    /// <summary>Only this pet, if one is named.</summary>
    public string? TargetPetId;

    public override ActInProgress CreateActInProgress(IInstantiator instantiator) => new MovePetsActInProgress(this);
}

sealed class MovePetsActInProgress(MovePetsActData data) : ActInProgress
{
    List<Tween>? _moves;

    public override IEnumerator Play(GameMoviePlayer player)
    {
        yield return Pause(data.Delay);
        _moves = SetOff(player.Stage);
        if (_moves.Count > 0) yield return Pause(data.Duration);
    }

    /// <summary>
    /// Moves already begun are reused, because a relative way counts from where the pet is now. A
    /// pet sent from 2 by 3 ends at 5; setting off again from there would bring it to 8.
    /// </summary>
    protected override void Finish(MovieStage stage) => (_moves ?? SetOff(stage)).ForEach(move => move.Complete());

    List<Tween> SetOff(MovieStage stage) =>
        [.. stage.GetActor(MovieStage.PlayerHero)!.PetBehaviours.Where(IsMeant).Select(pet => Move(pet, stage))];

    /// <summary>
    /// With no pet named all active ones go; a pet without an id object goes only then.
    /// </summary>
    bool IsMeant(PetBehaviour pet) =>
        pet.Object.ActiveInHierarchy && (data.TargetPetId == null || data.TargetPetId == pet.PetIdObject?.GetDefinitionId());

    Tween Move(PetBehaviour pet, MovieStage stage)
    {
        var target = data.RelativePosition ? pet.Transform.Position + data.Position : stage.ToWorld(data.Position);
        // Must come before the move, while the pet still stands at its start. A target straight
        // above or below turns it to the right.
        if (data.TurnToDirection) pet.FaceRight(target.X >= pet.Transform.Position.X);
        pet.Animation.Run();
        return pet.Transform.MoveTo(target, data.Duration).Eased(data.MoveEase).OnComplete(pet.Animation.Idle);
    }
}
