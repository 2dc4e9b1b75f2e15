using Brimvale.Common.WorldTextPopups;
using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.HeroKits.Rude;

/// <summary>Every wound makes Rude harder to hit, until she dodges: that spends all of it.</summary>
public sealed class RudeEvasionReflexBehaviour : EventDrivenUnitPassive
{
    const string EvasionReflexModifierSource = "Rude Evasion Reflex Modifier Source";
    const int Certainty = 100;

    /// <summary>Words take turns; one for each thorn of a volley would still be rising long after it.</summary>
    const float SecondsBetweenGains = 0.3f;

    static readonly Color LossColor = new(1, 0, 0, 1);

    /// <summary>The words rise beside her head: over her face and her golden bow they could not be read.</summary>
    static readonly Vector2 BesideHead = new(0.6f, 0.85f);

    string? _onGainParticle;
    string? _onLossParticle;

    IWorldTextPopupsService _worldTextPopupsService;
    double _nextGainShown;

    bool IsLearned => _unit.GetStat(SA.RudeEvasionReflexes) > 0;

    void Construct(IWorldTextPopupsService texts) => _worldTextPopupsService = texts;

    protected override void OnUnitInitialize()
    {
        Attackable.OnAfterTakeDamage += OnAfterTakeDamage;
        Attackable.OnEvade += OnEvade;
    }

    protected override void TryUnsubscribe()
    {
        Attackable.OnAfterTakeDamage -= OnAfterTakeDamage;
        Attackable.OnEvade -= OnEvade;
    }

    void OnAfterTakeDamage(DamageInstance hit)
    {
        if (!IsLearned) return;

        var gain = _unit.GetStat(SA.RudeEvasionReflexesGainValue);
        ChangeHeroEvasionStat(gain);
        if (Clock.Time < _nextGainShown) return;

        _nextGainShown = Clock.Time + SecondsBetweenGains;
        Show(_onGainParticle, '+', gain, side: 1, BattleColors.Notice);
        FlashCards(SA.RudeEvasionReflexesGainValue);
    }

    // The bonus stays one modifier. It never lifts her evasion beyond certainty, nor falls while other bonuses, which may end, do that.
    void ChangeHeroEvasionStat(BigFloat gain)
    {
        var gathered = _unit.Stats.GetStat(SA.Evasion).GetModifiersFromSource(EvasionReflexModifierSource).LastOrDefault()?.Value ?? 0;
        _unit.Stats.RemoveAllModifiersFromSource(SA.Evasion, EvasionReflexModifierSource);
        var bonus = BigFloat.Max(gathered, BigFloat.Min(gathered + gain, Certainty - _unit.GetStat(SA.Evasion)));
        _unit.Stats.AddModifier(SA.Evasion, bonus, StatModType.Flat, EvasionReflexModifierSource);
    }

    void OnEvade(DamageInstance hit)
    {
        if (!IsLearned) return;

        var before = _unit.GetStat(SA.Evasion);
        _unit.Stats.RemoveAllModifiersFromSource(SA.Evasion, EvasionReflexModifierSource);
        Show(_onLossParticle, '-', before - _unit.GetStat(SA.Evasion), side: -1, LossColor);
    }

    void Show(string? effect, char sign, BigFloat percent, int side, Color color)
    {
        var amount = MathF.Round((float)percent, 1);
        if (amount <= 0) return;

        Attackable.PlayEffect(effect);
        var up = World.Random.Range(0.25f, 0.6f);
        var place = _unit.Transform.Position + (BesideHead + new Vector2(World.Random.Range(0.3f, 0.5f), up)) * new Vector2(side, 1);
        _worldTextPopupsService.ShowText($"<size=75%>{sign}{amount}%</size>", place, color, "default");
    }
}
