/*
 * Sorts skill cards by type, rarity and category; the numeric values follow the order, so a member
 * inserted midway shifts later ones.
 */
namespace Brimvale.Common.SkillCards;

public enum SkillType { Active, Passive, Utility, OneTime }

public enum SkillRarityType { Common, Rare, Epic, Ultimate }

public enum SkillCategory
{
    None,
    Attack,
    Defense,
    Support,
    Utility,
    Cool,
    HexTroopManipulation,
    HexTroopBuff,
    HexTool,
    HexHeroBuff,
    HexHeroDebuff,
    HexSteal,
}
