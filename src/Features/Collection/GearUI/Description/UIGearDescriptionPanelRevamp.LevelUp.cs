/*
 * Shows an item's level, main stat and level-up price, and carries out the level-up. A press of
 * the button either opens the currency exchange for the missing designs or pays, raises the level,
 * redraws and celebrates. The redraw goes through UpdateLevel, which also refreshes the rarity
 * bonuses and with them the milestone fields that the next press reads.
 */
using System.Numerics;
using Brimvale.Common.Analytics;
using Brimvale.Common.Audio;
using Brimvale.Common.Currencies;
using Brimvale.Common.Gear;
using Brimvale.Common.Rewards;
using Brimvale.Core.PanelService;
using Brimvale.Engine.Interface;
using Brimvale.UI.Widgets;

namespace Brimvale.UI.Gear;

public sealed partial class UIGearDescriptionPanelRevamp
{
    const EAnalyticsPlacementType Placement = EAnalyticsPlacementType.gear_level_up;

    Text _levelText, _mainStatNameText, _mainStatValueText;
    UIStatAttributeDisplay _mainStatAttributeDisplay;
    UIButton _levelUpButton;
    Color _unaffordableCostColor = Palette.Lacking;
    string _levelUpEffect = "", _levelUpSound = "", _milestoneEffect = "", _milestoneSound = "";

    IDesignsService _designsService;
    IRewardsService _rewardsService;
    IGearProgressionStrategy _progression;
    IYellowStarsAnimationService _yellowStars;
    IAudioService _audio;

    void Construct(IDesignsService designs, IRewardsService rewards, IGearProgressionStrategy progression,
        IYellowStarsAnimationService yellowStars, IAudioService audio) =>
        (_designsService, _rewardsService, _progression, _yellowStars, _audio) = (designs, rewards, progression, yellowStars, audio);

    void UpdateLevel()
    {
        _levelText.SetKey("gear.levelOf", Item.Level, Item.GetMaxLevel());
        var mainStat = Item.GetCurrentMainStatModifier();
        // The short name exists on BaseStatAttribute; for another kind of attribute the key
        // becomes null.
        _mainStatNameText.Key = (mainStat.StatAttribute as BaseStatAttribute)?.ShortName.Key;
        _mainStatAttributeDisplay.ShowStatAttribute(mainStat.StatAttribute.GetDefinitionId());
        _mainStatValueText.Value = StatValueFormatter.FormatValue(mainStat.Modifier.Value, StatValueFormatType.PlusPercent);
        UpdateRarityBonuses();
        UpdateLevelUpCost();
    }

    void UpdateLevelUpCost()
    {
        // The preview of a piece is not owned, so it has no level-up price to show.
        if (Owned is not { } item) return;
        var isAtTop = item.Level >= item.GetMaxLevel();
        _levelUpButton.Text = isAtTop ? "gear.topLevel" : "gear.levelUp";
        _levelUpButton.Interactable = !isAtTop;
        // Cleared before the check below, so that no old price stays on the button once the top
        // level is reached.
        _levelUpButton.Detail = "";
        if (isAtTop) return;

        var (cost, slot) = (item.GetLevelUpDesignsCost(), item.Definition.SlotType);
        var balance = NumberFormatter.FormatCompared(_designsService.GetDesignsAmount(slot));
        balance = TextPainter.Paint(balance, cost.IsAffordable() ? Color.White : _unaffordableCostColor);
        var price = NumberFormatter.FormatCompared(cost.GetRequiredAmount());
        _levelUpButton.Detail = $"<icon={UIGearDesignItem.IconOf(slot)}> {balance}/{price}";
        _levelUpButton.Dimmed = !cost.IsAffordable();
    }

    void OnDesignsChanged(GearSlotType slot)
    {
        // The price is in designs of the item's own slot, so a change in another slot leaves the
        // button as it is.
        if (slot == Item.Definition.SlotType) UpdateLevelUpCost();
    }

    void BUTTON_LevelUp()
    {
        // Repeats the top-level check that disables the button, and ignores a press while the
        // panel is closing, so nothing is paid in either case.
        if (Owned is not { } item || item.Level >= item.GetMaxLevel() || PanelState == EUIPanelState.Closing) return;
        var cost = item.GetLevelUpDesignsCost();
        if (!cost.IsAffordable())
        {
            // With 30 designs needed and 12 available, the exchange opens for 18. Nothing is
            // levelled on this path; the player has to press the button again.
            var missing = (int)(cost.GetRequiredAmount() - cost.GetAvailableAmount());
            _panelService.Open<ICurrencyExchangePanel>(
                new CurrencyExchangePanelData([_rewardsService.CreateSpecificDesignsReward(missing, item.Definition.SlotType)]));
            return;
        }

        // Taken before the level-up, because UpdateLevel below moves the milestone fields on to
        // the next milestone. With _milestoneLevel at 10, an item going from 9 to 10 keeps its row
        // for Celebrate, while one going from 8 to 9 gets null.
        var growingRow = _milestoneLevel == item.Level + 1 ? _milestoneRow : null;
        cost.TryPurchase(null, Placement);
        _gearService.LevelUpSlotForItem(item);
        UpdateLevel();
        Celebrate(growingRow);
        // Asks about the level as it stands after the level-up. Null or zero stars start no
        // animation.
        if (_progression.GetYellowStarsForLevel(item.Level) is > 0 and var stars)
            _yellowStars.ClaimAndAnimateYellowStarsReward(stars, _levelUpButton.ScreenRect.Center, Placement);
    }

    void Celebrate(UIGearRarityBonusItem? grownRow)
    {
        World.Effects.Play(_levelUpEffect, _gearItemVisual.Transform);
        _levelText.Transform.JPunch();
        _mainStatValueText.Transform.JPunch(new Vector2(0.25f));
        _audio.PlaySfx(grownRow == null ? _levelUpSound : _milestoneSound);
        // A null row means that no milestone was reached, and the plain effect and sound are
        // enough. Otherwise the list scrolls to the row first, so that the effect is played where
        // the player can see it.
        if (grownRow == null) return;
        _lines.ScrollTo(grownRow.GetComponent<Box>()!);
        World.Effects.Play(_milestoneEffect, grownRow.RarityColorIcon!.Transform);
        grownRow.Transform.JPunch(new Vector2(0.04f, 0.15f), 0.4f);
    }
}
