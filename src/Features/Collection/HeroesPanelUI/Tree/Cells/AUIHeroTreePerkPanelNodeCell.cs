/*
 * Adds a purchase button and an acquired mark to a tree entry that holds a node. Show lets the
 * base class draw the branch, stores the node and the callback, sets the button and then calls
 * Refresh, where subclasses fill in their own content. A click passes the node and the picture's
 * centre to the callback.
 */
using System.Numerics;
using Brimvale.Common.BubblePopups;
using Brimvale.Common.Heroes;
using Brimvale.Common.Localization;
using Brimvale.Engine.Interface;
using Brimvale.UI.Widgets;

namespace Brimvale.UI.HeroesPanel;

/// <summary>An entry that is bought, when all below it are passed.</summary>
public abstract class AUIHeroTreePerkPanelNodeCell : AUIHeroTreePerkPanelCell
{
    protected Box _picture;
    protected ILocalizationService _texts;

    UIButton _purchaseButton;
    SceneObject _unlockedDock;
    IBubblePopupsService _bubbles;
    IHeroTreePerkServiceItem _node;
    Action<IHeroTreePerkServiceItem, Vector2> _onUnlock;

    /// <summary>
    /// Usable only after Show has stored a node.
    /// </summary>
    protected IHeroTreePerkDefinition Definition => _node.Definition;

    void Construct(ILocalizationService texts, IBubblePopupsService bubbles) => (_texts, _bubbles) = (texts, bubbles);

    public override void Show(HeroTree tree, int index, Action<IHeroTreePerkServiceItem, Vector2> onUnlock)
    {
        base.Show(tree, index, onUnlock);
        (_node, _onUnlock) = (tree.Entries[index].Node!, onUnlock);
        _unlockedDock.SetActive(_node.Status == TreePerkStatus.Acquired);
        _purchaseButton.Object.SetActive(_node.Status != TreePerkStatus.Acquired);
        // Being affordable is no condition here; the entry must be the first one not passed, the
        // node purchasable and the hero unlocked.
        _purchaseButton.Interactable = index == tree.GetFirstLockedIndex() && _node.CanBePurchased() && tree.Hero.IsUnlocked();
        // A node without a token cost shows the "learn" text in place of a price.
        _purchaseButton.Value = _node.HeroTokensCostInfo?.GetPaintedText() ?? _texts.GetTranslation("perks.learn");
        Refresh();
    }

    protected virtual void Refresh() { }

    protected void Explain(string text) =>
        _bubbles.ShowBlackTextBubble(text, new Vector2(_picture.ScreenRect.Center.X, _picture.ScreenRect.Top));

    protected void BUTTON_Unlock() => _onUnlock(_node, _picture.ScreenRect.Center);
}
