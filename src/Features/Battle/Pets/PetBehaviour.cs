using Brimvale.Common.Definitions;
using Brimvale.Common.Pets;

namespace Brimvale.Features.Battle.Units;

/// <summary>A pet in battle: it has stats and a place beside its hero, but no health, and is never a target.</summary>
public sealed class PetBehaviour : Component, IUnitWithBody
{
    const float SmallestSquaredRun = 0.01f;

    Transform? _body;

    PetMetaData _petMetaData;
    Tween? _run;

    /// <summary>Carries the seconds of the run, and whether there was any way to go.</summary>
    public event Action<float, bool> OnPlayRunAnimation = delegate { };

    public UnitAnimationBehaviour Animation { get; private set; }

    public RuntimeStatsContainer Stats { get; private set; }

    public IDefinitionIdProvider PetIdObject => _petMetaData.IdObject;

    /// <summary>Which of its hero's pet spots it stands on.</summary>
    public int SpawnPointIndex { get; set; }

    /// <summary>That spot, for a camera at the origin.</summary>
    public Vector2 SpawnPointPosition { get; set; }

    internal PetFooting Footing { get; private set; }

    void Construct(CrowdStage stage, LevelBounds bounds) => Footing = new PetFooting(this, stage, bounds);

    protected override void OnCreated() => Animation = GetComponent<UnitAnimationBehaviour>()!;

    public void Initialize(RuntimeStatsContainer statsContainer, PetMetaData petMetaData)
    {
        Stats = statsContainer;
        _petMetaData = petMetaData;
    }

    public BigFloat GetStat(StatAttribute attribute) => Stats.GetStat(attribute).Value;

    public Transform GetBodyTransform() => _body ?? Transform;

    public void FaceRight(bool isRight) => Animation.Character.Facing = isRight ? 1 : -1;

    /// <summary>Goes along with its hero, to the next wave or onto the field.</summary>
    public void PlayRunAnimation(Vector2 spawnPointPosition, float duration, Ease ease)
    {
        var moves = Vector2.DistanceSquared(Transform.Position, spawnPointPosition) >= SmallestSquaredRun;
        if (moves) RunTo(spawnPointPosition, duration).Eased(ease);
        OnPlayRunAnimation(duration, moves);
    }

    /// <summary>Takes the place of any other run. At its end the pet stands, and faces the enemies.</summary>
    public Tween RunTo(Vector2 point, float seconds)
    {
        _run?.Kill();
        FaceRight(point.X >= Transform.Position.X);
        Animation.Run();
        return _run = Transform.MoveTo(point, seconds).OnComplete(Arrive);
    }

    void Arrive()
    {
        FaceRight(true);
        if (Animation.isRunning) Animation.Idle();
    }
}
