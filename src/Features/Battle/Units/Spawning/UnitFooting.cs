namespace Brimvale.Features.Battle.Units;

/// <summary>
/// Where a unit stands in a crowd. It may step aside so that all faces are seen, but its walks are reckoned from the place that the
/// rules gave it: making room never changes the turn in which it strikes.
/// </summary>
public sealed class UnitFooting : Component, ICrowdMember
{
    public const float RunSeconds = 0.3f;

    const float BarHeight = 0.28f;
    const float BadgeRoom = 0.2f;
    const float FlyingRoom = 0.7f;
    const float VergeWidth = 0.2f;

    /// <summary>The share of the drawing's width that hides what is behind it; the rest is tails and air.</summary>
    float _solidWidth = 0.72f;

    LevelBounds _bounds;
    AttackablesContainer _attackables;
    CrowdStage _stage;
    UnitBehaviour _unit;
    Silhouette? _silhouette;
    Vector2 _sidestep;
    Tween? _run;

    /// <summary>Where the rules take the unit to be.</summary>
    public Vector2 RulePosition => Transform.Position - _sidestep;

    /// <summary>The place that is kept free for the unit while it is on the move.</summary>
    public Vector2? ReservedPlace { get; set; }

    /// <summary>The share of its size at which the crowd lets it be shown just now.</summary>
    public float CrowdScale => _stage.Scale;

    internal Silhouette Silhouette => (_silhouette ??= Measure()).Resized(1, _stage.TargetScale).At(ReservedPlace ?? Transform.Position);

    Silhouette ICrowdMember.Silhouette => Silhouette;

    bool ICrowdMember.StandsFirm => _unit.GetAttackable().IsBoss || _unit.GetStat(SA.IsHero) > 0;

    /// <summary>The part of the field in which the unit is in the picture with its whole bar.</summary>
    internal Rect Field
    {
        get
        {
            var (x, y) = (_bounds.LevelBoundsX, _bounds.LevelBoundsY);
            var top = y.Max + (_unit.IsAir ? FlyingRoom : 0);
            var margin = new Vector2(Silhouette.Bar.Width / 2 + BadgeRoom, VergeWidth);
            return Rect.FromCorners(new Vector2(x.Min, y.Min) + margin, new Vector2(x.Max, top) - margin);
        }
    }

    void Construct(LevelBounds bounds, AttackablesContainer attackables, CrowdStage stage) =>
        (_bounds, _attackables, _stage) = (bounds, attackables, stage);

    protected override void OnCreated()
    {
        _unit = UnitBehaviour.Of(this);
        _unit.OnTurnStarted += () => _run?.Complete();
    }

    /// <summary>Says that standing at the one place counts as standing at the other.</summary>
    public void StandFor(Vector2 place, Vector2 rulePosition) => _sidestep = place - rulePosition;

    /// <summary>The wanted place, or one near it where the unit is in nobody's way.</summary>
    public Vector2 FindRoom(Vector2 wanted) =>
        Crowd.FindRoom(Silhouette.At(wanted), GetOthers(_attackables.AliveAttackables), GetOwnSide());

    /// <summary>The one of the places at which the unit is least in its allies' way, the first of equals.</summary>
    public Vector2 ChooseAmong(IEnumerable<Vector2> places)
    {
        var others = GetOthers(_attackables.GetAttackablesByType(_unit.UnitType));
        return places.MinBy(place => MathF.Max(Crowd.Overlap(Silhouette.At(place), others), Crowd.Harmless));
    }

    /// <summary>Runs there outside of its turn; nothing waits for it.</summary>
    public void RunTo(Vector2 place, Vector2 rulePosition)
    {
        StandFor(place, rulePosition);
        ReservedPlace = place;
        _unit.Animation.Run();
        _run?.Kill();
        _run = Transform.MoveTo(place, RunSeconds).Eased(Ease.EaseOutQuad).OnComplete(Arrive);
    }

    /// <summary>Sends aside the resting allies whom this unit hides, or who stand before its face.</summary>
    public void ShooAllies()
    {
        foreach (var ally in _attackables.GetAttackablesByType(_unit.UnitType))
        {
            if (!ally.TryGetUnitBehaviour(out var other) || other == _unit || other.TurnInProgress) continue;

            var (mine, theirs) = (Silhouette, other.Footing.Silhouette);
            if (Crowd.HiddenFace(theirs, mine) + Crowd.HiddenFace(mine, theirs) < Crowd.HiddenShare) continue;

            var place = other.Footing.FindRoom(theirs.Feet);
            if (place != theirs.Feet) other.Footing.StepAside(place);
        }
    }

    /// <summary>Runs there while the rules take it to stay.</summary>
    public void StepAside(Vector2 place) => RunTo(place, Silhouette.Feet - _sidestep);

    void Arrive()
    {
        ReservedPlace = null;
        if (_unit.Animation.isRunning) _unit.Animation.Idle();
    }

    List<Silhouette> GetOthers(List<AttackableBehaviour> among)
    {
        var others = new List<Silhouette>();
        foreach (var each in among)
        {
            if (each.TryGetUnitBehaviour(out var other) && other != _unit) others.Add(other.Footing.Silhouette);
        }

        return others;
    }

    /// <summary>Nobody looks for room further among the opponents than he stands already.</summary>
    public Rect GetOwnSide()
    {
        var (area, isEnemy) = (Field, _unit.UnitType == UnitType.Enemy);
        var opponents = _attackables.GetOpposingAttackablesByType(_unit.UnitType);
        if (opponents.MaxBy(each => isEnemy ? each.Transform.Position.X : -each.Transform.Position.X) is not { } first) return area;

        var (front, gap, own) = (first.Transform.Position.X, first.BodyRadius + _unit.GetAttackable().BodyRadius, Transform.Position.X);
        return isEnemy
            ? Rect.FromCorners(area.Min with { X = MathF.Min(front + gap, own) }, area.Max)
            : Rect.FromCorners(area.Min, area.Max with { X = MathF.Max(front - gap, own) });
    }

    // At full size, whatever the crowd is just now.
    Silhouette Measure()
    {
        var overhead = _unit.CanvasOffsetBehaviour;
        var size = new Vector2((overhead?.BarWidth ?? 0) + 2 * BadgeRoom, BarHeight) * CrowdStage.BarScaleAt(CrowdScale);
        var bar = overhead == null ? default : Rect.Around(overhead.BarPoint, size);
        return Silhouette.Of(_unit.Animation.Character, Transform.Position, _solidWidth, bar).Resized(CrowdScale, 1);
    }
}
