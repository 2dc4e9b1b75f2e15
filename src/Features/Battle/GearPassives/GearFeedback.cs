using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.GearPassives;

/// <summary>Shows what a hero's gear does, sparingly: a full set acts with nearly every blow.</summary>
public sealed class GearFeedback : UnitFeedback
{
    const float SecondsBetweenRepeats = 1.5f;

    readonly Dictionary<string, double> _lastShown = [];
    readonly List<string> _waiting = [];

    InGameEventsContainer _events;
    BattleListener? _listener;
    bool _isOutOfSight = true;
    bool _isRisingByGear;

    public bool IsFighting { get; private set; }

    void Construct(InGameEventsContainer events) => _events = events;

    /// <summary>Plays a cue on the hero or his victim. While he runs in or a board is played, it waits for the fight.</summary>
    public void Play(string cue, AttackableBehaviour? victim = null)
    {
        if (_isOutOfSight)
        {
            if (!_waiting.Contains(cue)) _waiting.Add(cue);
        }
        else if (!_lastShown.TryGetValue(cue, out var last) || Clock.Time - last >= SecondsBetweenRepeats)
        {
            _lastShown[cue] = Clock.Time;
            PlayOn(victim ?? Attackable, cue);
        }
    }

    /// <summary>Plays a cue whatever came before, for what strikes several at once.</summary>
    public void PlayOn(AttackableBehaviour victim, string cue)
    {
        Show(effect: null, sound: cue);
        if (CharacterOf(victim) is { } character) World.Effects.Play(cue, character);
    }

    protected override void Listen()
    {
        _listener = new BattleListener(_events, Unit);
        _listener.FightStart(OnFightStart);
        _listener.FightEnd(() => IsFighting = false);
        _listener.Add(() => _events.OnTransitionToBallsLevel += Hide, () => _events.OnTransitionToBallsLevel -= Hide);
        _listener.Add(() => _events.OnTransitionFromBallsLevel += Appear, () => _events.OnTransitionFromBallsLevel -= Appear);
        Attackable.OnExtraLifeStarted += () => _isRisingByGear = IsNextLifeOfGear;
        Attackable.OnRevive += OnRevive;
    }

    protected override void OnDestroyed() => _listener?.Clear();

    // A set's life is spent before Hald's own, and that before a piece's.
    bool IsNextLifeOfGear => Unit.GetStat(SA.ExtraLifeFromDefenderSet) > 0
        || (Unit.GetStat(SA.BarbarianSecondExtraLife) <= 0 && Unit.GetStat(SA.SGearEnhancementStats.ReviveAvailableCharges) > 0);

    void Hide() => _isOutOfSight = true;

    void Appear() => _isOutOfSight = false;

    void OnFightStart()
    {
        (IsFighting, _isOutOfSight) = (true, false);
        _waiting.ForEach(cue => Play(cue));
        _waiting.Clear();
    }

    void OnRevive(AttackableBehaviour hero)
    {
        if (_isRisingByGear) PlayOn(hero, GearCues.Revive);
        _isRisingByGear = false;
    }
}
