/*
 * Draws the shared widgets in three crowded scenes, each written as markup in a constant and
 * loaded into its own WidgetWorld. Each test brings its scene into a state worth looking at, lets
 * it settle where something moves, checks that no text overflows, and then takes a picture with a
 * colour expected at one point. The overflow check comes before the picture, so a label that has
 * grown too long fails first. The popup markup is also used by the allocation test in WidgetTests.
 */
using System.Numerics;
using Brimvale.Common.BubblePopups;
using Brimvale.Common.PopupTextMessage;
using Brimvale.Engine.Interface;
using Brimvale.UI.Widgets;
using static Brimvale.Common.MetaStats.StatVocabulary;

namespace Brimvale.Screens.Tests.Widgets;

/// <summary>All shared widgets side by side; the pictures go to <c>generated/screens/gallery-*.png</c>.</summary>
public sealed class WidgetGalleryTests
{
    /// <summary>
    /// The ids "timer" and "attack" are looked up by the test and must stay. Text tags such as the
    /// icons in the button detail are escaped, because they sit inside attributes of the markup.
    /// The same widget appears in several states, for example tiles that are checked, chosen and
    /// locked, so that their differences can be compared in one picture.
    /// </summary>
    const string Scene = """
        <SceneryView drawing="menu-hall" zoom="1.3" feetLine="800" />
        <Button place="T 80,84 112">
          <Image sprite="tile-rare" stretch="both" />
          <Portrait sprite="yasuhiro" crop="head" size="88" radius="20" />
        </Button>
        <Button place="T 364,76 320x72"><CoinsCounter plus="true" /></Button>
        <Button place="T 728,76 320x72"><DiamondsCounter plus="true" /></Button>
        <Button place="T 1004,76 104" style="secondary" icon="settings"><Badge value="1" /></Button>
        <Ribbon place="T 540,236 760x148" value="Old Orchard" />
        <Glow place="540,620 800" color="sheen 55%" />
        <UIUnitDisplay place="520,590 540x420" drawing="yasuhiro" zoom="1.5" />
        <Shortcut place="88,430" sprite="season-pass" label="Season"><Change id="badge" active="true" /></Shortcut>
        <Shortcut place="88,622" sprite="daily-gift" label="Gift" />
        <Shortcut place="992,430" sprite="bounty-road" label="Bounty"><Change id="time" active="true" value="2d 4h" /></Shortcut>
        <Shortcut place="992,622" sprite="events" label="Events"><Change id="badge" active="true" value="2" /></Shortcut>
        <StatCounter id="attack" place="288,872" />
        <StatCounter place="540,872" stat="Health" />
        <StatCounter place="792,872" stat="Defense" />
        <Button place="540,1012 600x164" style="primary" value="Level up" detail="&lt;icon=hero-token&gt; 120   &lt;icon=hero-card&gt; 7/6">
          <Badge />
        </Button>
        <Image sprite="drawer" anchor="bottom" pivot="bottom" stretch="x" size="0 798" />
        <Text place="B 60,1184" pivot="left" style="label" value="Rewards (5/18)" />
        <TimerCounter id="timer" place="B 890,1186" />
        <Row id="tiles" place="B 540,1338" gap="18">
          <UIStaggeredEntrance />
          <Tile rarity="common" icon="icon-coin" value="12K" />
          <Tile rarity="uncommon" icon="boots" value="Lv. 4" checked="true" />
          <Tile rarity="rare" icon="icon-diamond" value="100" chosen="true" />
          <Tile rarity="epic" icon="chest-epic" value="3"><Badge /></Tile>
          <Tile rarity="legendary" icon="amulet" locked="true" />
        </Row>
        <ProgressBar place="B 290,1506 480x64" amount="0.6" value="9 / 15" />
        <ProgressBar place="B 680,1506 240x56" amount="0.85" ramp="leaf" value="147" />
        <ProgressBar place="B 930,1506 220x56" amount="0.3" ramp="red" />
        <Row place="B 540,1642" gap="20">
          <Button style="positive" icon="video" value="Free" />
          <Button style="secondary" icon="board-ball" value="300" dimmed="true" />
          <Button style="secondary" value="Guild" locked="true" />
        </Row>
        <Button place="B 88,1812 112" style="secondary" icon="back" />
        <Button place="B 320,1812 280x112" style="danger" value="Leave" />
        <Button place="B 680,1812 380x112" style="secondary" value="Choose" interactable="false" />
        <Spinner place="B 976,1812 128" />
        """;

    /// <summary>
    /// Internal because WidgetTests draws the same popup repeatedly to measure allocations; what is
    /// added here is measured there too. The id "name" is pressed by the test, and the scrollbar
    /// finds its list through "#list". Labels in German, Japanese, Korean and Chinese put several
    /// scripts and long words through the overflow check, and the body text combines bold, colour,
    /// strike-through, no-break, wave, link and underline tags.
    /// </summary>
    internal const string Popup = """
        <SceneryView drawing="menu-hall" zoom="1.65" feetLine="1310" />
        <Dim rays="indigo-light 50%" light="540,300" />
        <Window title="Settings" place="M 540,900 920x1500">
          <Image sprite="music" place="190,340 84" />
          <Slider place="598,340 664x48" value="0.75" />
          <Image sprite="vibration" place="190,460 84" />
          <Text place="266,460 400x0" pivot="left" align="left" style="speech" value="Vibration" />
          <Toggle place="700,460" style="checkbox" isOn="true" />
          <Toggle place="852,460" isOn="true" />
          <TextField id="name" place="540,590 780x104" hint="Your name" />
          <Grid place="540,800" cell="380 112" gap="16" columns="2">
            <Button style="secondary" textStyle="small" icon="language" value="Language" />
            <Button style="secondary" textStyle="small" icon="chat" value="Hinweise zum Datenschutz" />
            <Button style="secondary" textStyle="small" icon="friends" value="コミュニティ" />
            <Button style="secondary" textStyle="small" icon="refresh" value="구매 복원" />
          </Grid>
          <Shape place="540,1060 780x220" radius="32" color="cream-shade 45%" padding="32 16">
            <Text style="body"
              value="&lt;b&gt;Twin Cut&lt;/b&gt;: &lt;color=#35934A&gt;22%&lt;/color&gt; chance to strike twice. Costs
        &lt;s&gt;80&lt;/s&gt; &lt;nobr&gt;&lt;icon=board-ball&gt;50&lt;/nobr&gt;. &lt;wave&gt;So cheap!&lt;/wave&gt;
        &lt;link=rules&gt;&lt;u&gt;Read the rules&lt;/u&gt;&lt;/link&gt;. 每次攻击都有机会再次出手，造成双倍伤害。" />
          </Shape>
          <ScrollView id="list" place="530,1290 760x200" direction="horizontal">
            <Row gap="14">
              <Tile size="160" rarity="s" icon="weapon" /><Tile size="160" rarity="epic" icon="helmet" />
              <Tile size="160" rarity="rare" icon="gloves" /><Tile size="160" rarity="uncommon" icon="armour" />
              <Tile size="160" rarity="common" icon="potion" /><Tile size="160" rarity="common" icon="pet-egg" />
            </Row>
          </ScrollView>
          <Scrollbar view="#list" place="530,1396 760x12" color="indigo" trackColor="cream-shade" />
          <Button place="540,1502 560x128" style="positive" value="Sign in" />
        </Window>
        <Button place="B 540,1760 120" style="danger" icon="close" />
        """;

    /// <summary>
    /// Shows the text styles, ribbons, rings and a marked progress bar. The size and colour tags in
    /// the title are left open, so they have to hold up to the end of the value. The ink ring is 16
    /// larger and 16 thicker than the two laid over it, which leaves its edge visible around them,
    /// and the gold one on top covers 0.7 of the circle.
    /// </summary>
    const string Lettering = """
        <Dim color="indigo-shade" />
        <Column place="T 540,30" pivot="top" gap="4">
          <Text style="logo" value="BRIMVALE" />
          <Text style="shout" value="Gloomfang" />
          <Text style="banner" value="Banner 1.2K" />
          <Text style="title" value="Title &lt;size=34&gt;&lt;color=#FFE27A&gt;Chapter 3 · Calm" />
          <Row gap="32">
            <Text style="number" value="Number" color="gold" /><Text style="label" value="Label" color="growth" />
            <Text style="small" value="Small" color="quiet" /><Text style="tiny" value="Tiny 12:40" />
          </Row>
        </Column>
        <Ribbon place="540,760 900x200" ramp="gold" value="Victory!" />
        <Ribbon place="540,950 760x148" value="Wähle eine mächtige Karte aus" />
        <Button place="300,1130 520x160" style="primary" value="Fight!" />
        <Button place="810,1130 420x148" style="primary" value="Weiterspielen" />
        <Ring place="200,1400 280" thickness="56" color="ink" />
        <Ring place="200,1400 264" thickness="40" color="night" />
        <Ring place="200,1400 264" thickness="40" color="deep-gold" amount="0.7" />
        <Image place="200,1400 130" sprite="icon-heart" />
        <ProgressBar place="540,1800 800x64" amount="0.45" marker="board-ball" />
        """;

    [Fact]
    public void AScreenOfWidgets()
    {
        using var scene = new WidgetWorld(Scene) { Money = 380 };
        // 190,000 seconds are 2 days, 4 hours and 46 minutes, enough to bring out the long form
        // with days instead of the clock form.
        scene.Get<UITimerDisplay>("timer").SetRemainingTime(190_000);
        // A stat display has no source of its own, so each is given the scene as its stats
        // container before its first update. UpdateImmediately sets the starting value without
        // counting.
        foreach (var stat in scene.World.FindAll<UIStatDisplay>())
        {
            stat.SetStatsContainer(scene);
            stat.UpdateImmediately();
        }

        scene.World.Run(1);
        // The attack value changes only after the scene has run for a second, so the update starts
        // from a display at rest. The picture then shows the counter 0.3 seconds into or after its
        // animation.
        scene.Stats[SA.Attack] = 24;
        scene.Get<UIStatDisplay>("attack").UpdateAndAnimate();
        scene.World.Run(0.3f);

        Assert.Empty(scene.Player.OverflowingTexts);
        // The expected colour at one point makes the test fail on an empty or shifted drawing,
        // which taking a picture alone would not do.
        scene.World.Snap("gallery-screen").Shows("#FFC533", 170, 515);
        // The same scene is drawn once more in a wide format, to be judged by eye. The overflow
        // check above ran before this size was used.
        scene.World.Snap("gallery-wide", 1280, 720);
    }

    [Fact]
    public void APopupOfControls()
    {
        using var scene = new WidgetWorld(Popup);
        // The field has to be pressed before typing, since the press gives it the keyboard. The
        // typed text ends in "<3" because that sign also opens a text tag, and a player's name
        // must get through the field with it.
        scene.Player.Press("name");
        scene.Player.Type("Yasuhiro <3");

        Assert.Empty(scene.Player.OverflowingTexts);
        scene.World.Snap("gallery-popup").Shows("#FFF3DA", 270, 200);
    }

    [Fact]
    public void LetteringTooltipsAndNotices()
    {
        using var scene = new WidgetWorld(Lettering);
        // The bubble and the notice are not part of the markup. They come from the services of the
        // scene's container, as they do in the game, and appear above the lettering.
        scene.Container.Resolve<IBubblePopupsService>()
            .ShowTextWithTitleBubble("Sharp Edge", "Every third attack cuts twice as deep.", new Vector2(730, 1520));
        scene.Container.Resolve<IPopupTextMessageService>().ShowMessage("Not enough diamonds");
        // The notice is moved to a free place in the picture. It is looked up without a step in
        // between, so ShowMessage must have created it by the time it returns.
        scene.World.Find<UI.PopupTextMessage.UIPopupTextMessage>()!.GetComponent<Box>()!.At = new Vector2(0, 780);
        // Half a second gives the bubble and the notice time to appear before their texts are
        // checked and drawn.
        scene.World.Run(0.5f);

        Assert.Empty(scene.Player.OverflowingTexts);
        // The point 4,4 lies in the corner, where the markup places nothing but the dimmed
        // background, so its colour is that of the Dim alone.
        scene.World.Snap("gallery-lettering").Shows("#34388F", 4, 4);
    }
}
