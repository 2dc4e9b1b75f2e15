using Brimvale.Common.Campaign;
using Brimvale.Common.Localization;
using Brimvale.Engine.Interface;

namespace Brimvale.UI.FightPanel;

/// <summary>A chapter's name and, under it, its number and difficulty; with its badge where there is room for one.</summary>
public sealed class ChapterLabel : Component
{
    Text _nameText;
    Text _levelText;
    Image? _badge;

    IMainChapterService _chapters;
    ILocalizationService _localization;

    void Construct(IMainChapterService chapters, ILocalizationService localization) =>
        (_chapters, _localization) = (chapters, localization);

    public void Show(int chapter)
    {
        var definition = _chapters.GetChapterDefinition(chapter);
        var difficulty = _chapters.GetChapterDifficultyDefinition(chapter);
        var difficultyName = _localization.GetTranslation(difficulty.GetDifficultyName());
        _nameText.Key = definition.GetName().Key;
        _levelText.SetKey("home.chapter", chapter, TextPainter.Paint(difficultyName, difficulty.GetDifficultyColor()));
        _badge?.Sprite = definition.GetMenuImage();
    }
}
