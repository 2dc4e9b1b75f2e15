/*
 * Shows an owned item, a preview, a missing piece or an empty slot on one tile. Each Show method
 * first settles which item is followed, then sets the content kind, frame and icon, and last the
 * enhancement level; PaintInside draws from that state. Only a shown item is remembered in
 * CurrentItem. Its level event is listened to only while the tile is enabled: disabling drops the
 * subscription, and enabling shows the item again.
 */
using System.Numerics;
using Brimvale.Common.Gear;
using Brimvale.Engine.Drawing;
using Brimvale.Engine.Interface;

namespace Brimvale.UI.Widgets;

/// <summary>A piece of gear in the frame of its rarity, at any size. S-grade has a field, a badge and a pip for each step.</summary>
[Element("GearTile")]
public sealed class UIGearItemVisual : UITile
{
    const int EnhancementLevelIcons = 4;
    const string EmptyFrame = "gear-tile-empty";

    /// <summary>
    /// Indexed by the numeric value of GearSlotType, so the order must match that enum.
    /// </summary>
    static readonly string[] SlotShapes =
        ["gear-slot-weapon", "gear-slot-ring", "gear-slot-gloves", "gear-slot-helmet", "gear-slot-armor", "gear-slot-boots"];

    Text? _sGradeLevelText;
    Action<UIGearItemVisual>? _itemClickCallback;
    /// <summary>
    /// The item whose event is subscribed to, kept apart from CurrentItem, which outlives a
    /// disabling.
    /// </summary>
    ISGradeGearServiceItem? _followed;
    Content _content;

    public UIGearItemVisual() => Style = TextStyles.Small;

    enum Content { Piece, Missing, Slot }

    /// <summary>Null unless the last thing shown was an item.</summary>
    public IGearItemInfo? CurrentItem { get; private set; }

    public bool IsSGrade { get; private set; }

    public int EnhancementLevel { get; private set; }

    public void ShowItem(IGearItemInfo item)
    {
        if (item is null) throw new ArgumentException("UIGearItemVisual.ShowItem: item is null");
        // Comes first, because UpdateSGradeLevel reads the level from CurrentItem.
        Follow(item);
        ShowDefinitionAndRarity(item.Definition, item.RarityDefinition);
        UpdateSGradeLevel();
    }

    public void ShowItemPreview(IGearDefinition definition, IGearRarityDefinition rarity)
    {
        Follow(null);
        ShowDefinitionAndRarity(definition, rarity);
        SetEnhancementLevel(0);
    }

    /// <summary>The dark shape of a piece that the player doesn't own.</summary>
    public void ShowMissing(IGearDefinition definition) => ShowEmpty(Content.Missing, definition.Icon, definition is ISGradeGearDefinition);

    /// <summary>An empty place, with the shape of what belongs there.</summary>
    public void ShowEmptySlot(GearSlotType? slot) => ShowEmpty(Content.Slot, slot is { } type ? SlotShapes[(int)type] : null, false);

    /// <summary>
    /// Leaves CurrentItem and the level as they are; callers set those themselves.
    /// </summary>
    public void ShowDefinitionAndRarity(IGearDefinition definition, IGearRarityDefinition rarity) =>
        (_content, Frame, Icon, IsSGrade) = (Content.Piece, rarity.BackgroundIcon, definition.Icon, definition is ISGradeGearDefinition);

    /// <summary>
    /// Gives 0 for no item or one that is not S-grade, which hides the level text.
    /// </summary>
    public void UpdateSGradeLevel() => SetEnhancementLevel((CurrentItem as ISGradeGearServiceItem)?.SGradeEnchantmentLevel ?? 0);

    public void SetEnhancementLevel(int level)
    {
        EnhancementLevel = level;
        // The text is made at the first level above 0 and afterwards only switched on and off, so
        // a tile that never needs it has none.
        if (level > 0) (_sGradeLevelText ??= AddLevelText()).Value = $"+{level}";
        _sGradeLevelText?.Object.SetActive(level > 0);
    }

    public void SetClickCallback(Action<UIGearItemVisual>? callback) => _itemClickCallback = callback;

    /// <summary>For the button around the tile.</summary>
    public void BUTTON_ItemClick() => _itemClickCallback?.Invoke(this);

    protected override void OnEnabled()
    {
        base.OnEnabled();
        // Subscribes again and reads the level afresh, since changes made while the tile was
        // disabled were not heard.
        if (CurrentItem != null) ShowItem(CurrentItem);
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        StopListening();
    }

    protected override void OnArranged()
    {
        FitLevelText();
        base.OnArranged();
    }

    protected override void PaintInside(Painter painter)
    {
        // Painting order is layering: the field lies under the icon, while pips, badge and check
        // go over it.
        if (IsSGrade && _content == Content.Piece) painter.Draw(World.Art.Get("gear-tile-s-field"), Bounds, Color.White);
        if (_content == Content.Slot) PaintIcon(painter, 0.56f, Palette.IndigoShade, Look.Plain);
        else if (_content == Content.Missing) PaintIcon(painter, 0.62f, Color.White.WithAlpha(0.7f), Look.Locked);
        else PaintIcon(painter, IsSGrade ? 0.7f : 0.66f, Color.White, Look.Plain);

        if (IsSGrade)
        {
            // A piece has its row of pips even at level 0; other contents have none at that level.
            // The four stand from 0.36 to 0.81 of the tile's height.
            var pips = _content == Content.Piece || EnhancementLevel > 0 ? EnhancementLevelIcons : 0;
            for (var pip = 0; pip < pips; pip++)
                Mark(painter, pip <= EnhancementLevel ? "gear-pip" : "gear-pip-empty", new Vector2(0.08f, 0.36f + 0.15f * pip), 0.17f);
            Mark(painter, "gear-s-badge", new Vector2(0.12f), 0.34f, _content == Content.Piece ? Look.Plain : Look.Locked);
        }

        if (Checked) Mark(painter, "check", new Vector2(0.87f, 0.72f), 0.3f);
    }

    void Mark(Painter painter, string drawing, Vector2 at, float share, Look look = Look.Plain)
    {
        var sprite = World.Art.Get(drawing);
        // The share sets the width and the height keeps the drawing's proportions: a 100 by 50
        // drawing at 0.3 on a tile 200 wide becomes 60 by 30.
        var size = sprite.Size * (share * Bounds.Width / sprite.Size.X);
        painter.Draw(sprite, Rect.Around(Bounds.Min + at * Bounds.Size, size), Color.White, look);
    }

    void ShowEmpty(Content content, string? icon, bool isSGrade)
    {
        // Drops the former item, so that its later level changes cannot put a number on an empty
        // tile.
        Follow(null);
        (_content, Frame, Icon, IsSGrade, Checked, Value) = (content, EmptyFrame, icon, isSGrade, false, "");
        SetEnhancementLevel(0);
    }

    void Follow(IGearItemInfo? item)
    {
        // Must run before the new item is stored, or the old one would keep calling this tile.
        StopListening();
        CurrentItem = item;
        // A disabled tile only remembers the item; OnEnabled subscribes later.
        _followed = IsActiveAndEnabled ? item as ISGradeGearServiceItem : null;
        _followed?.OnSGradeEnchantmentLevelChanged += UpdateSGradeLevel;
    }

    void StopListening()
    {
        _followed?.OnSGradeEnchantmentLevelChanged -= UpdateSGradeLevel;
        _followed = null;
    }

    Text AddLevelText()
    {
        _sGradeLevelText = Add<Text>("GearTile.Enhancement");
        (_sGradeLevelText.Style, _sGradeLevelText.Color, _sGradeLevelText.Fit) = (TextStyles.Small, Palette.Gold, TextFit.None);
        (_sGradeLevelText.Loose, _sGradeLevelText.Anchor) = (true, Anchor.Top);
        // The tile may have been arranged before the text existed, so it is fitted here as well as
        // in OnArranged.
        FitLevelText();
        return _sGradeLevelText;
    }

    // Left of the corner, which belongs to the badges.
    void FitLevelText()
    {
        // At a width of 200 the size is 40; below 150 the 30 of Small takes over.
        _sGradeLevelText?.FontSize = Math.Max(TextStyles.Small.Size, Bounds.Width * 0.2f);
        _sGradeLevelText?.At = new Vector2(0.1f, 0.09f) * Bounds.Width;
    }
}
