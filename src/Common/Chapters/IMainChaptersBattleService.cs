using Brimvale.Common.SkillCards;

namespace Brimvale.Common.Chapters;

/// <summary>A battle of waves, in the campaign or in a mode that plays like it.</summary>
public interface IMainChaptersBattleService : IBattleWithSkillCards
{
    /// <summary>Whether enemies may drop purple stars; a mode that says nothing has none.</summary>
    bool CanSpawnPurpleStars(out bool smallMod)
    {
        smallMod = false;
        return false;
    }
}
