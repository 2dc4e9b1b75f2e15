/*
 * Checks what lies above what when panels and bubbles are open together. The first test builds a
 * bare world with the panel and bubble installers and two plainly coloured panels, so that single
 * points of a snapshot can be compared with a colour. The second opens one panel over another in a
 * full game and compares the opacity of their close buttons. Both let the world run first, because
 * dimming and fading take time.
 */
using System.Numerics;
using Brimvale.Common.BubblePopups;
using Brimvale.Common.PanelService;
using Brimvale.Engine;
using Brimvale.Engine.Injection;
using Brimvale.Engine.Interface;
using Brimvale.Engine.Templates;
using Brimvale.UI.BubblePopups;
using Brimvale.UI.Panels;
using Brimvale.UI.Widgets;

namespace Brimvale.Screens.Tests.Panels;

public sealed class PopupTests
{
    [Fact]
    public void APopupDimsTheScreenAndBubblesLieAboveIt()
    {
        using var world = new World();
        // Adds two templates to the real content, one for each panel class at the end of this
        // class.
        var content = ContentCatalog.Of(ContentFolder.Locate())
            .With("templates/white-screen.xml", """<WhiteScreen basedOn="screen"><Shape stretch="both" /></WhiteScreen>""")
            .With("templates/red-popup.xml", """<RedPopup basedOn="popup"><Shape size="400" radius="40" color="#FF0000" /></RedPopup>""");
        using var container = ProgramContainer.Create(world, content);
        container.Install<PanelServiceInstaller>();
        container.Install<BubblePopupsInstaller>();
        container.Start();

        container.Resolve<IPanelService>().Open<WhiteScreen>();
        container.Resolve<IPanelService>().Open<RedPopup>();
        var bubbles = container.Resolve<IBubblePopupsService>();
        bubbles.ShowTextBubble("Reach chapter 3 to unlock the guild hall and its many treasures.", new Vector2(980, 80));
        bubbles.ShowTextWithTitleBubble(
            "Sharp Edge", "Every third attack cuts twice as deep and makes the enemy bleed.", new Vector2(540, 760));
        bubbles.ShowBlackTextDownBubble("Not enough coins, come back later", new Vector2(540, 1160), overrideWidth: 420);
        bubbles.ShowBlackTextBubble("Locked", new Vector2(90, 1760));
        world.Run(0.5f);

        var snapshot = world.Snap("popup-and-bubbles");
        // The first point lies off the popup, where the white screen must look darkened. The
        // second lies on the red shape, which must keep its full colour.
        snapshot.Shows("#665979", 535, 955);
        snapshot.Shows("#FF0000", 270, 480);
    }

    [Fact]
    public void OnlyTheUppermostPopupShowsItsCloseButton()
    {
        using var game = new TestGame().AtHome();
        game.World.Run(2);
        foreach (var button in new[] { "menu", "settings" }) game.Player.PressWhenReady(button);
        game.World.Run(1);
        // Kept from before the second panel opens, so that the same button can be followed while
        // it is covered and after it is uncovered.
        var below = CloseButtonOf(game, "settings-panel");
        game.Player.PressWhenReady("language");
        game.World.Run(1);
        // The covered button must be fully transparent and the upper one fully opaque, not halfway
        // through a fade.
        Assert.Equal((0, 1), (Opacity(below), Opacity(CloseButtonOf(game, "language-select-panel"))));

        game.Player.Back();
        game.World.Run(1);
        Assert.Equal(1, Opacity(below));
    }

    /// <summary>
    /// Several panels can hold such a button, so the right one is found by the name of the panel
    /// around it. First throws if that panel is not there.
    /// </summary>
    static SceneObject CloseButtonOf(TestGame game, string panel) =>
        game.World.FindAll<UIFadeUnderPopups>().First(fade => fade.GetComponentInParent<AUIPanel>()!.Object.Name == panel).Object;

    static float Opacity(SceneObject button) => CanvasGroup.AlphaOf(button);

    /// <summary>
    /// Has no members of its own: the class gives Open its type argument, and the template
    /// describes its look.
    /// </summary>
    sealed class WhiteScreen : UIPanel;

    sealed class RedPopup : UIPanel;
}
