namespace Brimvale.Common.SkillCards;

public enum SkillFamily { None, Heal, Multishot, Crit, Dodge }

public enum SkillEffectType { Generation, Trigger }

/// <summary>A family that a card belongs to, either by causing its events or by profiting from them.</summary>
public sealed class FamilyType
{
    public SkillFamily Family;
    public SkillEffectType EffectType;
}
