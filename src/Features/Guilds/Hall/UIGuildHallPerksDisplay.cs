/*
 * Shows three cumulative guild perks as percentages, each in a fixed slot paired with one perk
 * type. Setup supplies the service and draws the first values; SetGuildLevel then redraws them,
 * and HighlightUpgradedPerks compares two levels through the same service. Without a service,
 * before Setup or after Cleanup, both leave the slots untouched, while the compact fade still
 * works.
 */
using System.Numerics;
using Brimvale.Common.Guild;
using Brimvale.Engine.Interface;
using Brimvale.UI.Widgets;

namespace Brimvale.UI.Guilds;

/// <summary>What the guild's level adds to every hero's attack, defence and health.</summary>
public sealed class UIGuildHallPerksDisplay : Component
{
    UIGuildHallPerkSlot _atkSlot, _defSlot, _hpSlot;
    IGuildPerksService? _perksService;
    int _guildLevel;

    IEnumerable<(UIGuildHallPerkSlot Slot, GuildPerkType Perk)> Slots =>
        [(_atkSlot, GuildPerkType.AtkBonus), (_defSlot, GuildPerkType.DefBonus), (_hpSlot, GuildPerkType.HpBonus)];

    public void Setup(IGuildPerksService perksService, int guildLevel)
    {
        _perksService = perksService;
        SetGuildLevel(guildLevel);
    }

    public void Cleanup() => _perksService = null;

    public void SetGuildLevel(int guildLevel)
    {
        _guildLevel = guildLevel;
        if (_perksService == null) return;
        // At most one decimal is kept and a trailing zero is dropped: 12.5 becomes "+12.5%" and 12
        // becomes "+12%".
        foreach (var (slot, perk) in Slots) slot.SetData($"+{_perksService.GetCumulativePerkValue(perk, _guildLevel):0.#}%");
    }

    public void SetCompactProgress(float progress)
    {
        foreach (var (slot, _) in Slots) slot.SetCompactProgress(progress);
    }

    public void HighlightUpgradedPerks(int oldLevel, int newLevel)
    {
        if (_perksService == null) return;
        foreach (var (slot, perk) in Slots)
        {
            // Totals are compared, so a slot lights up only if its own sum grew between the two
            // levels.
            if (_perksService.GetCumulativePerkValue(perk, oldLevel) < _perksService.GetCumulativePerkValue(perk, newLevel))
                slot.Highlight();
        }
    }
}

public sealed class UIGuildHallPerkSlot : Component
{
    Transform _iconImage;
    Text _valueText;
    CanvasGroup _nameCanvasGroup;
    string _highlightVfx = "reward-sparks";
    float _highlightPunchScale = 0.25f;
    float _highlightPunchDuration = 0.6f;

    public void SetData(string formattedValue) => _valueText.Value = formattedValue;

    /// <summary>
    /// Fades the name out as the view shrinks: progress 0.25 gives alpha 0.75, and 1 hides it.
    /// </summary>
    public void SetCompactProgress(float progress) => _nameCanvasGroup.Alpha = 1 - progress;

    public void Highlight()
    {
        _iconImage.JPunch(new Vector2(_highlightPunchScale), _highlightPunchDuration);
        World.Effects.Play(_highlightVfx, _iconImage);
    }
}
