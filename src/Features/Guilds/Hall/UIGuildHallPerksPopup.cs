/*
 * Lists the guild's perks by level and jumps to the row that matches the guild's progress.
 * OnShowStart reads the perks and the current level from the services, and RowState turns each
 * perk's level into one of three states. Each row then derives its icons, colours and opacity from
 * that state alone, and takes its text from the Describe extension.
 */
using Brimvale.Common.Guild;
using Brimvale.Common.Localization;
using Brimvale.Engine.Interface;
using Brimvale.UI.Panels;

namespace Brimvale.UI.Guilds;

/// <summary>What every level of a guild brings, from the one that is reached now.</summary>
public sealed class UIGuildHallPerksPopup : UIPanel<UIGuildHallPerksPopupData>, IUIGuildHallPerksPopup
{
    RecycledList _list;
    Template _perkItemPrefab;

    IInstantiator _instantiator;
    IGuildPerksService _perksService;
    IGuildProgressionService _progressionService;
    ILocalizationService _localizationService;

    void Initialize(IInstantiator instantiator, IGuildPerksService perksService, IGuildProgressionService progressionService,
        ILocalizationService localizationService)
    {
        (_instantiator, _perksService) = (instantiator, perksService);
        (_progressionService, _localizationService) = (progressionService, localizationService);
    }

    public override void OnShowStart()
    {
        // The sort must come first: row indexes and the search below both rely on ascending
        // levels.
        var perks = _perksService.GetAllPerks().OrderBy(perk => perk.Level).ToList();
        var level = _progressionService.GetCurrentLevel();
        // The fill callback keeps this sorted list and this level, so a row filled later still
        // agrees with the ones filled at opening.
        _list.Show(perks.Count, parent => _instantiator.Instantiate<UIGuildHallPerkItem>(_perkItemPrefab, parent),
            (item, index) => item.Initialize(perks[index], RowState(perks[index].Level, level), _perksService, _localizationService));

        // Finds the first perk at or above the guild's level. With perks at 1, 3 and 5, level 4
        // scrolls to the perk of level 5; level 6 finds none, gives -1 and falls back to the last
        // row.
        var current = perks.FindIndex(perk => perk.Level >= level);
        _list.ScrollToRow(current < 0 ? perks.Count - 1 : current, glide: false);
    }

    PerkRowState RowState(int perkLevel, int level)
    {
        if (perkLevel > level) return PerkRowState.Inactive;
        // At the highest level the matching row counts as Complete, since nothing is left to work
        // towards. If the maximum is 10, a guild at 9 sees row 9 Active, while a guild at 10 sees
        // row 10 Complete.
        return perkLevel == level && level < _progressionService.GetMaxLevel() ? PerkRowState.Active : PerkRowState.Complete;
    }
}

public enum PerkRowState { Complete, Active, Inactive }

public sealed class UIGuildHallPerkItem : Component
{
    const float INACTIVE_ALPHA = 0.5f;

    static readonly Color COMPLETE_COLOR = new(0.16f, 0.35f, 0.35f, 1);
    static readonly Color ACTIVE_COLOR = new(0.23f, 0.42f, 0.54f, 1);
    static readonly Color INACTIVE_COLOR = new(0.35f, 0.23f, 0.16f, 1);

    SceneObject _checkIcon, _currentFrame;
    Image _perkIcon;
    Text _levelLabel, _descriptionText;
    Shape _rowBackground;
    CanvasGroup _canvasGroup;

    public void Initialize(GuildPerkLevelData perk, PerkRowState state, IGuildPerksService perks, ILocalizationService texts)
    {
        // The check marks both reached states; the level label takes over only on rows still to
        // come.
        _checkIcon.SetActive(state != PerkRowState.Inactive);
        _currentFrame.SetActive(state == PerkRowState.Active);
        _levelLabel.Object.SetActive(state == PerkRowState.Inactive);
        _levelLabel.SetKey("guild.level.short", perk.Level);
        _perkIcon.Sprite = GuildPictures.Of(perk.PerkType);
        _descriptionText.Value = perks.Describe(perk, texts, isActive: state != PerkRowState.Inactive);
        _canvasGroup.Alpha = state == PerkRowState.Inactive ? INACTIVE_ALPHA : 1;
        _rowBackground.Color = state switch
        {
            PerkRowState.Complete => COMPLETE_COLOR,
            PerkRowState.Active => ACTIVE_COLOR,
            _ => INACTIVE_COLOR,
        };
    }
}

static class GuildPerkTexts
{
    static readonly Color VALUE_COLOR_ACTIVE = Color.FromRgb(0xA8F660);
    static readonly Color VALUE_COLOR_INACTIVE = Color.FromRgb(0xA8E648);

    /// <summary>A perk's name, and what all levels up to its own add up to.</summary>
    public static string Describe(this IGuildPerksService perks, GuildPerkLevelData perk, ILocalizationService texts, bool isActive = true)
    {
        // A perk type without a description key gets an empty name, and the value is still shown.
        var name = perks.GetPerkDescription(perk.PerkType) is { } key ? texts.GetTranslation(key) : "";
        var value = $"+{perks.GetCumulativePerkValue(perk.PerkType, perk.Level):0.#}%";
        return $"{name} {TextPainter.Paint(value, isActive ? VALUE_COLOR_ACTIVE : VALUE_COLOR_INACTIVE)}";
    }
}
