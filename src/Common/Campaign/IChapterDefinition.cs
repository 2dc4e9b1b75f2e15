using Brimvale.Common.Localization;
using Brimvale.Common.Units;

namespace Brimvale.Common.Campaign;

/// <summary>How a chapter looks and sounds. Pictures and music are named.</summary>
public interface IChapterDefinition
{
    StringWithTranslation GetName();

    /// <summary>The chapter's round badge.</summary>
    string GetMenuImage();

    /// <summary>The chapter's scenery.</summary>
    string GetMenuImageRectangle();

    Color GetWallColor();
    Template GetEnvironmentPrefabReference();
    string GetFightMusic();
    UnitGradeContainer? GetUnitSkinContainer();
}
