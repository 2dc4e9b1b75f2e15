/*
 * Draws one entry of a hero's tree in a single cell that holds two alternative rows. Show colours
 * the trunk, turns on the level row or the node row according to whether the entry has a node, and
 * fills only that one. Gains are computed here from the stats service, while a purchase is left to
 * the callback given to Show.
 */
using Brimvale.Common.Heroes;
using Brimvale.Common.Localization;
using Brimvale.Engine.Interface;
using Brimvale.UI.Widgets;

namespace Brimvale.UI.HeroesPanel;

/// <summary>One height of the tree: a node with its price, or what a level adds to attack, health and defence.</summary>
public sealed class UIHeroTreePerkCell : Component
{
    Shape _trunk;
    Color _passedColor, _lockedColor;
    SceneObject _levelRow, _nodeRow;
    Text _levelText, _atkText, _hpText, _defText, _nameText, _descriptionText;
    UITile _icon;
    UIButton _purchaseButton;

    IHeroStatsService _stats;
    ILocalizationService _texts;
    Action? _onUnlock;

    void Construct(IHeroStatsService stats, ILocalizationService texts) => (_stats, _texts) = (stats, texts);

    public void Show(HeroTree tree, int index, Action<IHeroTreePerkServiceItem> onUnlock)
    {
        var ((level, node), firstLocked) = (tree.Entries[index], tree.GetFirstLockedIndex());
        // With a first locked index of 3, entries 0 to 2 get the passed colour. When all are
        // passed the index equals their number, and the whole trunk has it.
        _trunk.Color = index < firstLocked ? _passedColor : _lockedColor;
        _levelRow.SetActive(node == null);
        _nodeRow.SetActive(node != null);
        if (node == null)
        {
            ShowGains(tree.Hero.GetDefinition(), level);
            return;
        }

        ShowDefinition(node.Definition);
        _icon.Checked = node.Status == TreePerkStatus.Acquired;
        _icon.Locked = node.Status == TreePerkStatus.Locked;
        _purchaseButton.Object.SetActive(!_icon.Checked);
        // Only the first entry not yet passed can be bought, which keeps the purchases in order;
        // the price being out of reach does not disable the button here.
        _purchaseButton.Interactable = index == firstLocked && node.CanBePurchased() && tree.Hero.IsUnlocked();
        _purchaseButton.Value = node.HeroTokensCostInfo?.GetPaintedText() ?? _texts.GetTranslation("perks.learn");
        // Captures this node, so that the click needs no index; showing another node in the cell
        // replaces the action.
        _onUnlock = () => onUnlock(node);
    }

    /// <summary>
    /// Nodes that are neither talent nor card fall to the last case and are described as a deck
    /// slot.
    /// </summary>
    void ShowDefinition(IHeroTreePerkDefinition definition) => (_icon.Icon, _nameText.Value, _descriptionText.Value) = definition switch
    {
        ITalentTreePerkDefinition talent => (talent.GetIcon(), talent.GetName(_texts), talent.GetDescription(_texts)),
        ICardTreePerkDefinition { Card: var card } => (card.GetIcon(), card.GetName(_texts), card.GetBaseDescription(_texts, 0)),
        _ => ("eco-deck-slot", _texts.GetTranslation("heroes.deck"), _texts.GetTranslation("tree.slot")),
    };

    void ShowGains(IHeroDefinition hero, int level)
    {
        // Each container is built once and read for all three stats. For level 5 these are the
        // totals of levels 4 and 5, and the row shows their difference.
        var (before, after) = (StatsAt(level - 1), StatsAt(level));
        _levelText.SetKey("rewards.heroLevel", level);
        (_atkText.Value, _hpText.Value, _defText.Value) = (Gain(SA.Attack), Gain(SA.Health), Gain(SA.Defense));

        string Gain(StatAttribute stat) => $"+{NumberFormatter.Format(ValueOf(after, stat) - ValueOf(before, stat))}";

        // Reads without creating the stat; one that is absent counts as zero, so a stat first
        // gained at this level shows its full value.
        static BigFloat ValueOf(RuntimeStatsContainer stats, StatAttribute stat) =>
            stats.GetStatDontCreate(stat.GetDefinitionId())?.Value ?? BigFloat.Zero;

        RuntimeStatsContainer StatsAt(int heroLevel)
        {
            var stats = new RuntimeStatsContainer();
            foreach (var bonus in _stats.GetMetaStatModifiersForLevel(hero, heroLevel))
                stats.AddModifier(bonus.StatAttribute, bonus.Modifier);
            return stats;
        }
    }

    void BUTTON_Unlock() => _onUnlock?.Invoke();
}
