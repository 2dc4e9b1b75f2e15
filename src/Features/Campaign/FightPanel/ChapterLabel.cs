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

    int? _chapter;

    IMainChapterService _chapters;
    ILocalizationService _localization;

    void Construct(IMainChapterService chapters, ILocalizationService localization) =>
        (_chapters, _localization) = (chapters, localization);

    protected override void OnEnabled()
    {
        _localization.OnCurrentLanguageCodeChanged += ShowAgain;
        ShowAgain();
    }

    protected override void OnDisabled() => _localization.OnCurrentLanguageCodeChanged -= ShowAgain;

    public void Show(int chapter)
    {
        _chapter = chapter;
        var definition = _chapters.GetChapterDefinition(chapter);
        var difficulty = _chapters.GetChapterDifficultyDefinition(chapter);
        var difficultyName = _localization.GetTranslation(difficulty.GetDifficultyName());
        _nameText.Key = definition.GetName().Key;
        _levelText.SetKey("home.chapter", chapter, TextPainter.Paint(difficultyName, difficulty.GetDifficultyColor()));
        _badge?.Sprite = definition.GetMenuImage();
    }

    // The difficulty's name within the text doesn't follow the language by itself.
    void ShowAgain()
    {
        if (_chapter is { } chapter) Show(chapter);
    }
}
