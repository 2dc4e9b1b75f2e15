using Brimvale.Common.Localization;
using Brimvale.Engine.Definitions;

namespace Brimvale.Common.Campaign;

/// <summary>The label beside a chapter's number, which changes each time the sceneries start over.</summary>
public interface IChapterDifficultyDefinition
{
    StringWithTranslation GetDifficultyName();
    Color GetDifficultyColor();
}

public sealed class ChapterDifficultyDefinition : Definition, IChapterDifficultyDefinition
{
    public StringWithTranslation DifficultyName = StringWithTranslation.Empty;
    public Color DifficultyColor;

    public StringWithTranslation GetDifficultyName() => DifficultyName;
    public Color GetDifficultyColor() => DifficultyColor;
}
