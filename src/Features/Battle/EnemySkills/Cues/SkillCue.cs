using Brimvale.Common.Localization;
using Brimvale.Common.WorldTextPopups;
using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.EnemySkills;

/// <summary>Whom a cue or a badge is shown on.</summary>
public enum SkillCuePlace
{
    Owner,

    /// <summary>The unit that the skill has worked on.</summary>
    Target,
}

/// <summary>An effect, a sound and a word for each time that the skill around it takes effect.</summary>
[Element]
public sealed class SkillCue : UnitFeedback
{
    const float WordHeight = 1.5f;
    const float WordGap = 1.5f;

    SkillCuePlace _on;
    string? _effect;
    string? _sound;

    /// <summary>The effect's bits fly from where it is shown to the other of the two units.</summary>
    bool _flies;

    StringWithTranslation? _word;
    Color _color = BattleColors.Notice;

    /// <summary>Says the word the first time only, for a skill that works in every turn.</summary>
    bool _saysOnce;

    IWorldTextPopupsService _texts;
    ILocalizationService _localization;
    double _silentUntil = double.NegativeInfinity;

    void Construct(IWorldTextPopupsService texts, ILocalizationService localization)
    {
        _texts = texts;
        _localization = localization;
    }

    protected override void Listen() => UnitSkillBehaviour.Around(this).OnActed += Play;

    void Play(AttackableBehaviour target)
    {
        var (here, there) = _on == SkillCuePlace.Owner ? (Attackable, target) : (target, Attackable);
        if (CharacterOf(here) is not { } character) return;

        Show(null, _sound);
        var effect = _effect == null ? null : World.Effects.Play(_effect, character);
        if (_flies && CharacterOf(there) is { } goal) effect?.FlyTo(goal.BodyPoint);

        // A combo sets a skill off five times in a second; it is said once.
        if (_word == null || Clock.Time < _silentUntil) return;

        _silentUntil = _saysOnce ? double.PositiveInfinity : Clock.Time + WordGap;
        _texts.ShowText(_localization.GetTranslation(_word), here.Above(WordHeight), _color, here.GetUnitId());
    }
}
