/*
 * Alternates a pet between trips and rests. StartBehaviour connects the mover's events to the
 * pet's clips, places the pet and makes the first choice. From then on a trip ends with the
 * mover's OnFinalStepReached and a rest ends in OnUpdate, and both lead to RestOrMove. Subclasses
 * supply the first place, the paths and the chances.
 */
namespace Brimvale.Features.PetsWandering;

/// <summary>Goes from one random place to the next, and rests in between.</summary>
public abstract class AMovingWanderingPetBehaviour : AWanderingPetBehaviour
{
    /// <summary>
    /// Above zero, so that a probability of 0 can't win the draw and never gives a rest.
    /// </summary>
    const float LowestDraw = 0.001f;

    protected float _minIdleTime;
    protected float _maxIdleTime;
    protected float _probabilityToStartIdle = 0.5f;
    protected float _probabilityToIdleAfterDestinationReached;
    protected float _probabilityToIdleAfterIdle;
    protected PetsWanderingConfig _petsWanderingConfig;
    WanderingPetMover2D _petMover;
    bool _waitingIdle;
    double _idleUntil;

    public sealed override void StartBehaviour(PetsWanderingConfig config, int orderInLayer)
    {
        _petsWanderingConfig = config;
        _petMover = GetComponent<WanderingPetMover2D>()!;
        // Call this once for a pet, as each call adds the handlers again.
        _petMover.OnIdle += _wanderingPet.Idle;
        _petMover.OnWalk += _wanderingPet.Run;
        _petMover.OnClimb += _wanderingPet.Run;
        _petMover.OnFly += _wanderingPet.Run;
        _petMover.OnFinalStepReached += () => RestOrMove(_probabilityToIdleAfterDestinationReached);
        // The pet must be placed before the first choice, because a path may start from its
        // position.
        Appear(orderInLayer);
        RestOrMove(_probabilityToStartIdle);
    }

    /// <summary>Puts the pet in its first place.</summary>
    protected abstract void Appear(int orderInLayer);

    protected abstract List<PathStep> PathToRandomPoint();

    protected override void OnUpdate()
    {
        if (!_waitingIdle || Clock.Time < _idleUntil) return;
        RestOrMove(_probabilityToIdleAfterIdle);
        // Still waiting means one rest followed another, so the pet turns at random; on a trip the
        // mover sets the direction.
        if (_waitingIdle) _wanderingPet.UpdateLookingDirection(PetLookingDirection.Random);
    }

    void RestOrMove(float probabilityToRest)
    {
        _waitingIdle = probabilityToRest >= _random.Range(LowestDraw, 1f);
        if (_waitingIdle)
        {
            _wanderingPet.Idle();
            _idleUntil = Clock.Time + _random.Range(_minIdleTime, _maxIdleTime);
        }
        else
        {
            _petMover.SetPath(PathToRandomPoint());
        }
    }
}
