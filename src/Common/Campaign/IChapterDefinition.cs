using Brimvale.Common.Localization;
using Brimvale.Common.Units;

namespace Brimvale.Common.Campaign;

/// <summary>How a chapter looks. Pictures are the names of drawings.</summary>
public interface IChapterDefinition
{
    StringWithTranslation GetName();

    /// <summary>The chapter's round badge.</summary>
    string GetMenuImage();

    /// <summary>The chapter's scenery.</summary>
    string GetMenuImageRectangle();

    Color GetWallColor();
    Template GetEnvironmentPrefabReference();
    UnitGradeContainer? GetUnitSkinContainer();
}
