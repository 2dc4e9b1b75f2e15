using Brimvale.Common.Campaign;
using Brimvale.Common.Tutorial;
using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.Flow;

/// <summary>A chapter's fight: it reports each wave, with what the wave has cost the hero through all its groups and revives.</summary>
public sealed class ChapterFightState(IMainChapterAnalytics analytics, IHeroWaveDamageTracker damageTracker,
    ITutorialAnalyticsService funnel) : FightState
{
    const int NoWave = -1;

    AttackableBehaviour? _hero;
    BigFloat _healthBeforeHit;
    int _trackedWaveIndex = NoWave;

    /// <summary>Whether the hero is only being tried out.</summary>
    public bool IsTryMode { get; set; }

    protected override void StartFight()
    {
        base.StartFight();
        if (Battle.GetSubwaveIndex() == 0) analytics.LogWaveStart(IsTryMode);
        if (Battle.GetSubwaveIndex() == 0 && Battle.GetWaveIndex() == 0 && !IsTryMode)
            funnel.TrackChapterStep(ITutorialAnalyticsService.CHAPTER_START, Battle.GetChapterIndex() + 1);

        Follow(Units.PlayerUnits.FirstOrDefault()?.GetAttackable());
        if (_hero == null || _trackedWaveIndex == Battle.GetWaveIndex()) return;
        _trackedWaveIndex = Battle.GetWaveIndex();
        damageTracker.StartWave();
        analytics.SetCurrentWaveHeroHpStartPercent(HealthPercent(_hero));
    }

    // A wave that is lost is reported by a later state, which finds these figures ready.
    protected override void EndFight()
    {
        PushHeroWaveFinalStats();
        base.EndFight();
    }

    protected override void OnWaveCleared()
    {
        PushHeroWaveFinalStats();
        Follow(null);
        _trackedWaveIndex = NoWave;
        analytics.LogWaveWin(IsTryMode);
        base.OnWaveCleared();
    }

    static int HealthPercent(AttackableBehaviour hero) => hero.GetMaxHealth() <= BigFloat.Zero
        ? 0
        : (int)Math.Clamp(MathF.Round(BigFloat.ClampToFloat(hero.GetHealth() / hero.GetMaxHealth()) * 100), 0, 100);

    void PushHeroWaveFinalStats()
    {
        if (_hero == null) return;
        analytics.SetCurrentWaveHeroFinalStats(HealthPercent(_hero), damageTracker.GetDamageTakenPercent(_hero.GetMaxHealth()));
    }

    void Follow(AttackableBehaviour? hero)
    {
        if (_hero != null)
        {
            _hero.OnBeforeTakeDamage -= OnBeforeHit;
            _hero.OnAfterTakeDamage -= OnAfterHit;
        }

        _hero = hero;
        if (hero == null) return;
        _healthBeforeHit = hero.GetHealth();
        hero.OnBeforeTakeDamage += OnBeforeHit;
        hero.OnAfterTakeDamage += OnAfterHit;
    }

    void OnBeforeHit(DamageInstance hit) => _healthBeforeHit = _hero!.GetHealth();

    // Only lost health counts, not what a shield took. A hit that is struck back during this one must not be counted twice.
    void OnAfterHit(DamageInstance hit)
    {
        damageTracker.AddDamageTaken(_healthBeforeHit - _hero!.GetHealth());
        _healthBeforeHit = _hero.GetHealth();
    }
}
