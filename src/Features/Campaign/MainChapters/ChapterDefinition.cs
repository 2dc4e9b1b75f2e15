/*
 * Holds the look and sound of a chapter and hands them out read-only through IChapterDefinition.
 * ChaptersConfig repeats its list of these, so one definition can serve many chapter levels, and
 * nothing in it may depend on the chapter's number.
 */
using Brimvale.Common.Campaign;
using Brimvale.Common.Localization;
using Brimvale.Common.Units;
using Brimvale.Engine.Definitions;

namespace Brimvale.Features.GameModes.MainChapters;

public sealed class ChapterDefinition : Definition, IChapterDefinition
{
    StringWithTranslation _name = StringWithTranslation.Empty;
    string _menuImage = "";
    string _menuImageRectangle = "";
    Color _wallColor;
    Template _environmentPrefabReference;
    string _fightMusic = "";
    /// <summary>
    /// May be null, so callers of GetUnitSkinContainer must allow for a chapter without one.
    /// </summary>
    UnitGradeContainer? _unitSkinContainer;

    public StringWithTranslation GetName() => _name;
    public string GetMenuImage() => _menuImage;
    public string GetMenuImageRectangle() => _menuImageRectangle;
    public Color GetWallColor() => _wallColor;
    public Template GetEnvironmentPrefabReference() => _environmentPrefabReference;
    public string GetFightMusic() => _fightMusic;
    public UnitGradeContainer? GetUnitSkinContainer() => _unitSkinContainer;
}
