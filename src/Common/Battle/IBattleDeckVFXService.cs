using Brimvale.Common.SkillCards;

namespace Brimvale.Common.Battle;

/// <summary>Lets the player's small cards show that they have just acted. A source is the key that a card gives its modifiers.</summary>
public interface IBattleDeckVFXService
{
    /// <summary>Flashes every card that plays that part in the family.</summary>
    void Trigger(SkillFamily family, SkillEffectType effectType);

    /// <summary>Flashes every card that has a modifier on the stat.</summary>
    void Trigger(Stat stat);

    void Trigger(string source);

    /// <summary>Lights or dims every card that has a modifier on the stat.</summary>
    void Toggle(Stat stat, bool value);

    void Toggle(string source, bool value);

    /// <summary>Shows on a card how far it is from acting again.</summary>
    void UpdateCounter(string source, int current, int maximum);

    /// <summary>Makes the source <paramref name="id"/> stand for the cards behind that stat; the first registration stays.</summary>
    void RegisterStatAttribute(string id, Stat stat);
}
