/*
 * Routes effects of the fight to the small cards that caused them. Callers name a family, a stat
 * or a source id; a stat is resolved through the source ids of its modifiers, and an id that was
 * registered for a stat leads on to that stat. What remains is looked up in the displays of the
 * deck registered last. Without a visible deck, triggers, toggles and counters are dropped and not
 * kept for later.
 */
using Brimvale.Common.SkillCards;

namespace Brimvale.Features.Battle.CardsUI;

/// <summary>Finds the small cards behind an effect of the fight. While the deck is out of sight, effects leave no trace on it.</summary>
public sealed class BattleDeckVFXService : IBattleDeckVFXService
{
    readonly Dictionary<string, Stat> _registeredAttributeSources = [];

    DeckResumeInGame? _deckResume;

    Dictionary<string, CardResumeDisplay>? Displays =>
        _deckResume is { IsDestroyed: false, IsDisplayVisible: true } deck ? deck.GetDisplays() : null;

    public void RegisterDeckResume(DeckResumeInGame deck) => _deckResume = deck;

    /// <summary>
    /// The first stat registered under an id stays; later ones are ignored.
    /// </summary>
    public void RegisterStatAttribute(string id, Stat stat) => _registeredAttributeSources.TryAdd(id, stat);

    public void Trigger(SkillFamily family, SkillEffectType effectType)
    {
        if (Displays is not { } displays) return;
        foreach (var display in displays.Values)
        {
            var types = display.CardDefinition.GetFamilyTypes();
            if (types.Exists(type => type.Family == family && type.EffectType == effectType)) display.OnTriggered();
        }
    }

    public void Trigger(Stat? stat) => ForCardsOf(stat, static display => display.OnTriggered());

    public void Trigger(string source) => ForCardsOf(source, static display => display.OnTriggered());

    public void Toggle(Stat? stat, bool value) => ForCardsOf(stat, Toggler(value));

    public void Toggle(string source, bool value) => ForCardsOf(source, Toggler(value));

    public void UpdateCounter(string source, int current, int maximum)
    {
        if (Displays?.GetValueOrDefault(source) is not { } display) return;
        display.UpdateCounter(current, maximum);
        // A count of 3 out of 4 fills 0.75; a maximum below 1 gives 0 instead of a division by
        // zero.
        display.SetCounterFill(maximum < 1 ? 0 : (float)current / maximum);
    }

    static Action<CardResumeDisplay> Toggler(bool value) =>
        value ? static display => display.Toggle(true) : static display => display.Toggle(false);

    // The stat that we came from is not entered again: a passive may feed a stat under that stat's own name.
    void ForCardsOf(string? source, Action<CardResumeDisplay> action, Stat? from = null)
    {
        if (source is null) return;
        // Say id A belongs to a stat with modifiers from B and A. B finds its card; A meets the
        // stat it came from, so it is looked up as a card instead of going round again.
        if (_registeredAttributeSources.TryGetValue(source, out var stat) && stat != from) ForCardsOf(stat, action);
        else if (Displays?.GetValueOrDefault(source) is { } display) action(display);
    }

    void ForCardsOf(Stat? stat, Action<CardResumeDisplay> action)
    {
        if (stat is null || Displays is null) return;
        foreach (var modifier in stat.StatModifiers) ForCardsOf(modifier.SourceID, action, stat);
    }
}
