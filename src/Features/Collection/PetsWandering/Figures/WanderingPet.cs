/*
 * Holds what the wandering behaviours share: a pet's figure, scale, direction, drawing order,
 * clips and entrance. OnCreated collects the behaviours on the same object; UpdatePetBehaviourType
 * then picks one by type and starts it, and that behaviour steers the pet through the methods
 * here. SelfDestroy lets the behaviour give up what it holds before the object goes.
 */
using System.Numerics;
using Brimvale.Common.Units;
using Brimvale.Engine.Animation;

namespace Brimvale.Features.PetsWandering;

public enum PetLookingDirection { Random, Right, Left }

/// <summary>A pet in the tree house. Its behaviours are the components beside it, of which one is started.</summary>
public sealed class WanderingPet : Component, IUnitWithBody
{
    const float FadeShare = 0.25f;

    /// <summary>Mirrored to face left.</summary>
    Transform _body;

    Transform _spawnAnimationTarget;
    float _spawnAnimationDuration = 0.4f;
    /// <summary>
    /// Rises from 0 to 1 at half time and falls back to 0, so with the values here the hop peaks
    /// 0.4 units up after 0.2 seconds.
    /// </summary>
    Curve _spawnAnimationYPositionCurve = new(new(0, 0, 4), new(0.5f, 1), new(1, 0, -4));
    float _spawnAnimationYPositionMaxValue = 0.4f;
    float _spawnAnimationScaleMaxValue = 0.8f;
    List<AWanderingPetBehaviour> _supportedPetBehaviours = [];
    IRandom _random;

    public Character Character { get; private set; }
    public PetLookingDirection LookingDirection { get; private set; } = PetLookingDirection.Right;
    public IReadOnlyList<WanderingPetBehaviourType> SupportedWanderingBehaviourTypes { get; private set; } = [];
    public AWanderingPetBehaviour? CurrentPetBehaviour { get; private set; }

    /// <summary>The figure is one picture, so this is that picture's order.</summary>
    public int AverageSortingOrder => Character.Order;

    void Construct(IRandom random) => _random = random;

    public Transform GetBodyTransform() => _body;

    public void UpdatePetBehaviourType(WanderingPetBehaviourType type, PetsWanderingConfig config, int orderInLayer)
    {
        // A type for which the pet has no component throws; SupportedWanderingBehaviourTypes lists
        // those that can be asked for.
        CurrentPetBehaviour = _supportedPetBehaviours.Find(behaviour => behaviour.BehaviourType == type)
            ?? throw new InvalidOperationException($"PetBehaviourType: {type} not found on pet: {Object.Name}. Check your pipeline");
        CurrentPetBehaviour.StartBehaviour(config, orderInLayer);
    }

    /// <summary>
    /// Scales the whole object, while the mirroring sits on the body inside it, so neither
    /// overwrites the other.
    /// </summary>
    public void UpdatePetScale(float scale) => Transform.LocalScale = new Vector2(scale);

    public void UpdateLookingDirection(PetLookingDirection direction)
    {
        if (direction == PetLookingDirection.Random)
        {
            // Random is settled here, so LookingDirection holds Right or Left and the mover can
            // compare against it.
            direction = _random.Next(2) == 1 ? PetLookingDirection.Right : PetLookingDirection.Left;
        }

        LookingDirection = direction;
        _body.LocalScale = new Vector2(direction == PetLookingDirection.Right ? 1 : -1, 1);
    }

    /// <summary>
    /// Adds to the present order instead of setting it, so placing a pet twice would count twice.
    /// </summary>
    public void IncreaseOrderInLayerBy(int amount) => Character.Order += amount;

    public void Idle() => Keep(ClipNames.Idle);

    public void Run() => Keep(ClipNames.Run);

    /// <summary>It swells and hops once while it fades in.</summary>
    public void SpawnAnimation()
    {
        var target = _spawnAnimationTarget;
        // The punch acts on the target's scale and the hop on its local position, which leaves the
        // object's own scale and place to the behaviour.
        target.PunchScale(new Vector2(_spawnAnimationScaleMaxValue), _spawnAnimationDuration, vibrato: 0, elasticity: 0);
        World.Tweens.Over(_spawnAnimationDuration, Hop).Eased(Ease.Linear).BoundTo(this);
        // A quarter of the animation: with 0.4 seconds the pet is fully visible after 0.1.
        FadeIn(_spawnAnimationDuration * FadeShare);

        void Hop(float share) =>
            target.LocalPosition = new Vector2(0, _spawnAnimationYPositionCurve.Evaluate(share) * _spawnAnimationYPositionMaxValue);
    }

    public void FadeIn(float seconds)
    {
        // Set at once, so that the figure isn't seen in full before the tween first runs.
        Character.Alpha = 0;
        World.Tweens.Over(seconds, share => Character.Alpha = share).Eased(Ease.Linear).InRealTime().BoundTo(this);
    }

    public void SelfDestroy()
    {
        // A second call in the same frame must not make the behaviour leave again.
        if (Object.IsDoomed) return;

        // The object goes at the end of the frame, but another pet may need its seat before that.
        CurrentPetBehaviour?.Leave();
        Object.Destroy();
    }

    protected override void OnCreated()
    {
        // Character and the behaviours are found here, so nothing that draws or starts the pet may
        // run earlier.
        Character = _body.Object.GetComponentInChildren<Character>()!;
        _supportedPetBehaviours = GetComponents<AWanderingPetBehaviour>();
        SupportedWanderingBehaviourTypes = [.. _supportedPetBehaviours.Select(behaviour => behaviour.BehaviourType)];
    }

    void Keep(string clip)
    {
        // A clip already playing goes on. Idle is asked for twice when a trip ends in a rest, and
        // Run at every step of a path, and neither should start the clip afresh.
        if (!Character.IsPlaying(clip)) Character.Play(clip);
    }
}
