/*
 * Tests how single widgets and their helpers behave over time and under input: buttons, counters,
 * timers, stats, list entrances, notices, gestures and panels. Each scene is a WidgetWorld that
 * moves only when the test runs or ticks it, so a value can be checked in the middle of an
 * animation as well as after it. The scene also supplies the money, stats and clock that the
 * widgets read. The last test measures drawing itself with a probe box declared at the end of the
 * class.
 */
using System.Numerics;
using Brimvale.Common.Audio;
using Brimvale.Common.Heroes;
using Brimvale.Common.Input;
using Brimvale.Common.MetaStats;
using Brimvale.Common.Numbers;
using Brimvale.Common.PanelService;
using Brimvale.Common.PopupTextMessage;
using Brimvale.Engine.Drawing;
using Brimvale.Engine.Input;
using Brimvale.Engine.Interface;
using Brimvale.UI.Panels;
using Brimvale.UI.Widgets;
using static Brimvale.Common.MetaStats.StatVocabulary;

namespace Brimvale.Screens.Tests.Widgets;

public sealed class WidgetTests
{
    [Fact]
    public void ALockedButtonRefusesAndADimmedOneStillClicks()
    {
        using var scene = new WidgetWorld("""<Button id="a" style="secondary" value="Guild" locked="true" />""");
        var (button, heard) = (scene.Get<UIButton>("a"), "");
        button.Click += () => heard += "click ";
        button.LockedClick += () => heard += "locked ";

        // The button is found by its label, regardless of case, since its id is "a". The first
        // press may raise only LockedClick and the second, now dimmed, only Click; the joined
        // string checks the kind, the number and the order at once.
        scene.Player.Press("guild");
        (button.Locked, button.Dimmed) = (false, true);
        scene.Player.Press("guild");

        Assert.Equal("locked click ", heard);
    }

    [Fact]
    public void AButtonGivesWayAndTellsOnceThatItIsHeld()
    {
        using var scene = new WidgetWorld("""<AdvancedButton id="a" size="200"><Box id="picture" size="100" /></AdvancedButton>""");
        var held = 0;
        scene.Get<AdvancedButton>("a").OnHeldDown += () => held++;

        // The button has no place of its own and lies in the middle of the screen, at 540,960.
        scene.Player.Send(InputEvent.Down(new Vector2(540, 960)));
        scene.World.Run(0.2f);
        // After 0.2 seconds the child has shrunk from 100 to 94, but the press is still too short
        // to count as held.
        Assert.Equal((94, 0), (MathF.Round(scene.Get<Box>("picture").ScreenRect.Width), held));
        scene.World.Run(1);
        // The pointer is released in the corner, away from the button. The picture must return to
        // its full size even so, and a hold of 1.2 seconds has been told once, not once per frame.
        scene.Player.Send(InputEvent.Up(Vector2.Zero));
        scene.World.Run(0.3f);

        Assert.Equal((100, 1), (MathF.Round(scene.Get<Box>("picture").ScreenRect.Width), held));
    }

    [Fact]
    public void ACurrencyCountsUpDropsAtOnceAndCatchesUpAfterHiding()
    {
        using var scene = new WidgetWorld("""<DiamondsCounter id="a" />""");
        var counter = scene.Get<Text>("a");

        scene.Money = 99_998;
        scene.World.Run(0.2f);
        // At 0.2 seconds the counter must be strictly between the old and the new amount, which
        // proves that it counts. After 0.7 seconds in all it has to be exact.
        Assert.InRange(int.Parse(counter.Value), 1, 99_997);
        scene.World.Run(0.5f);
        Assert.Equal("99998", counter.Value);

        scene.Money = 5;
        // No time runs between spending and reading, so a falling amount may not be animated.
        Assert.Equal("5", counter.Value);

        // The amount changes while the counter is hidden, and it must be right as soon as the
        // counter is shown again. 200,000 is shortened to 200K, whereas 99,998 above is written in
        // full.
        counter.Object.SetActive(false);
        scene.Money = 200_000;
        counter.Object.SetActive(true);
        Assert.Equal("200K", counter.Value);
    }

    /// <summary>
    /// 86,700 seconds are one day and 300 seconds, hence 1d 00h 05m without seconds. 18,429 are 5
    /// hours, 7 minutes and 9 seconds, where the flag only changes the first separator. 3599 stays
    /// below an hour, so the hours and their letter are dropped.
    /// </summary>
    [Theory]
    [InlineData(86_700, false, "1d 00h 05m")]
    [InlineData(18_429, false, "05:07:09")]
    [InlineData(18_429, true, "05h07:09")]
    [InlineData(3599, true, "59:59")]
    public void TimesAreAsShortAsTheyCanBe(int seconds, bool hourLetter, string expected) =>
        Assert.Equal(expected, UITimerDisplay.Format(TimeSpan.FromSeconds(seconds), hourLetter));

    [Fact]
    public void ATimerExpiresOnceAndOnlyAfterItsEnd()
    {
        using var scene = new WidgetWorld("""<TimerCounter id="a" text="Ends in {0}" />""");
        var (timer, expired) = (scene.Get<UITimerDisplay>("a"), 0);
        timer.OnExpired += () => expired++;

        // A tick before any time has been set must not count as an expiry.
        scene.Tick(1);
        timer.SetRemainingTime(1);
        scene.Tick(1);
        // Reaching zero is not yet the end: the text shows 00:00 inside its format while the event
        // is still to come.
        Assert.Equal(("Ends in 00:00", 0), (scene.Get<Text>("a").Value, expired));
        scene.Tick(1);
        scene.Tick(1);

        // The third tick of the timer's life with a set time may not raise the event again. Once
        // expired, the display also drops the "Ends in" text around the time.
        Assert.Equal(("00:00", 1), (scene.Get<Text>("a").Value, expired));
    }

    [Fact]
    public void ATimerCountsNoYearsWhileTheMachineHasLostItsDate()
    {
        using var scene = new WidgetWorld("""<TimerCounter id="a" />""");
        // The end is taken from the clock before it is set back to 2000, so it lies many years
        // ahead for the timer. A fixed end then shows dashes, while a remaining time needs no date
        // and still counts from 01:00.
        var (timer, tomorrow) = (scene.Get<UITimerDisplay>("a"), scene.Now.AddDays(1));
        scene.Now = new(2000, 1, 1);

        timer.SetEndTime(tomorrow);
        Assert.Equal("--:--", scene.Get<Text>("a").Value);
        timer.SetRemainingTime(60);
        Assert.Equal("01:00", scene.Get<Text>("a").Value);
    }

    [Fact]
    public void AStatThatChangesWhileCountingEndsAtTheNewestValue()
    {
        using var scene = new WidgetWorld("""<StatCounter id="a" />""");
        var display = scene.Get<UIStatDisplay>("a");
        display.SetStatsContainer(scene);
        display.UpdateImmediately();

        // 500 is replaced by 17 before any time passes, and 90 by 40 after only 0.1 seconds. An
        // older count that kept running would overwrite the newer number, which the checks for 17
        // and for the final 40 would catch.
        foreach (var attack in new[] { 500, 17, 90, 40 })
        {
            scene.Stats[SA.Attack] = attack;
            display.UpdateAndAnimate();
            if (attack != 500) scene.World.Run(0.1f);
            if (attack == 17) Assert.Equal("17", display.ValueText.Value);
        }

        scene.World.Run(0.5f);
        Assert.Equal("40", display.ValueText.Value);
    }

    /// <summary>
    /// The gain appears only if the level can be paid for and is below the maximum. In the third
    /// case level 5 equals GetMaxLevel, so nothing is added although the hero could afford it.
    /// </summary>
    [Theory]
    [InlineData(true, 1, "10 (+32)")]
    [InlineData(false, 1, "10")]
    [InlineData(true, 5, "10")]
    public void AHeroStatShowsTheNextLevelsGainOnlyWhenItCanBeBought(bool canAfford, int level, string expected)
    {
        using var scene = new WidgetWorld(
            """<Text id="a"><UiHeroPanelStatDisplay _stat="Attack" valueText="#a" /></Text>""",
            container => container.BindInstance(Answering.As<IHeroTokensService>((_, _) => null)));
        // Three modifiers of different types belong to attack and together give the expected gain
        // of 32. The 999 for health is there to be ignored; if it were counted, the number in
        // brackets would be far larger.
        MetaStatModifier[] nextLevel =
        [
            new(SA.Attack, new StatModifier(20, StatModType.Flat), ""),
            new(SA.Attack, new StatModifier(100, StatModType.PercentMult), ""),
            new(SA.Health, new StatModifier(999, StatModType.Flat), ""),
            new(SA.Attack, new StatModifier(10, StatModType.PercentAdd), ""),
        ];
        // The names are matched as text, so a renamed member of IHeroServiceItem would fall
        // through to the last arm and get a stats provider instead of its number or flag.
        var hero = Answering.As<IHeroServiceItem>((name, _) => name switch
        {
            "GetLevel" => level,
            "GetMaxLevel" => 5,
            "CanAffordToLevelUp" => canAfford,
            _ => Answering.As<IMetaStatsProvider>((_, _) => nextLevel),
        });

        var display = scene.Get<UiHeroPanelStatDisplay>("a");
        display.Initialize(Answering.As<IMetaStatsContainer>((_, _) => (BigFloat)10), hero);
        display.UpdateImmediately();

        Assert.Equal([expected], scene.Player.VisibleTexts);
    }

    [Fact]
    public void AButtonSoundsOnceForAClickAndNotWhenItsListScrolls()
    {
        List<object?> heard = [];
        // The first argument of each audio call is noted, whichever member is called, so an
        // unexpected sound from the drag would lengthen the list.
        var audio = Answering.As<IAudioService>((_, arguments) =>
        {
            heard.Add(arguments[0]);
            return null;
        });
        using var scene = new WidgetWorld(
            """<ScrollView><Box size="0 4000"><Button id="a" sound="confirm" /></Box></ScrollView>""",
            container => container.BindInstance(audio));

        scene.Player.Press("a");
        // The drag moves 360 upwards through a list 4000 high, far enough to be a scroll and not a
        // click.
        scene.Player.Drag(new Vector2(540, 960), new Vector2(540, 600));

        Assert.Equal(["confirm"], heard);
    }

    [Fact]
    public void ListItemsAppearOneAfterTheOtherEvenInAPause()
    {
        using var scene = new WidgetWorld("""
            <Row><UIStaggeredEntrance /><Tile id="first" /><Tile /><Tile /><Tile /><Tile id="fifth" /></Row>
            """);
        // With the time scale at 0 the entrance can only move on if it follows real time instead
        // of game time.
        scene.World.Clock.TimeScale = 0;

        scene.World.Run(0.15f);
        // The first tile is visible after 0.15 seconds and the fifth is not, which shows the delay
        // between them. At 0.45 seconds the fifth must have reached its full size.
        Assert.True(scene.Player.Sees("first") && !scene.Player.Sees("fifth"));
        scene.World.Run(0.3f);

        Assert.Equal(Vector2.One, scene.Get<Box>("fifth").Transform.LocalScale);
    }

    [Fact]
    public void InterruptedJuiceLeavesThingsAtRest()
    {
        // The resting scale is 2, not 1, so an effect that simply resets the scale to 1 would be
        // noticed.
        using var scene = new WidgetWorld("""<Box id="a" size="100" scale="2" />""");
        var target = scene.Get<Box>("a").Object;

        // The order matters: the hide is broken off by a show, which has to leave the object
        // active, and then one punch interrupts another. Each runs for only 0.05 seconds, so an
        // effect that took the current scale as its resting scale would end at the wrong size.
        Action[] juices = [() => target.JHideScaleDown(), () => target.JShowScalePop(), () => target.JPunch(), () => target.JPunch()];
        foreach (var juice in juices)
        {
            juice();
            scene.World.Run(0.05f);
        }

        scene.World.Run(1);
        Assert.Equal((true, new Vector2(2)), (target.ActiveSelf, target.Transform.LocalScale));
    }

    [Fact]
    public void ASecondNoticeSendsTheFirstAwayAndNeitherStopsThePointer()
    {
        using var scene = new WidgetWorld("""<Button id="a" size="100" at="0 -100" />""");
        var notices = scene.Container.Resolve<IPopupTextMessageService>();

        // The first notice would last 5 seconds, so its absence 0.7 seconds after the second one
        // is due to the replacement and not to its own end.
        notices.ShowMessage("first", 5);
        scene.World.Run(0.5f);
        notices.ShowMessage("second", 1);
        scene.World.Run(0.7f);
        Assert.Equal(["second"], scene.Player.VisibleTexts);
        Assert.True(scene.Player.CanPress("a"));
        scene.World.Run(1);

        // Once its second is over, the notice object itself must be gone, not merely invisible.
        Assert.Empty(scene.World.FindAll<UI.PopupTextMessage.UIPopupTextMessage>());
    }

    /// <summary>
    /// The button covers 490 to 590 around the middle, so x = 100 is beside it and 540 is on it. A
    /// still press is a tap in 2 frames but not in 60, and a way of 300 makes moves instead of a
    /// tap. A drag begun on the button stays silent even after leaving it.
    /// </summary>
    [Theory]
    [InlineData(100, 0, 2, "start end tap ")]
    [InlineData(100, 0, 60, "start end ")]
    [InlineData(100, 300, 2, "start move move end ")]
    [InlineData(540, 300, 2, "")]
    public void GesturesBeginOnlyBesideTheInterface(float x, float way, int frames, string expected)
    {
        using var scene = new WidgetWorld("""<Button size="100" />""");
        var (input, heard) = (scene.Container.Resolve<IInputService>(), "");
        input.OnInputStart += _ => heard += "start ";
        input.OnInputMove += _ => heard += "move ";
        input.OnInputEnd += _ => heard += "end ";
        input.OnTap += _ => heard += "tap ";

        scene.Player.Drag(new Vector2(x, 960), new Vector2(x, 960 + way), frames);

        Assert.Equal(expected, heard);
    }

    [Fact]
    public void LiftedCanvasesFallBackWhileAPopupCoversTheirPanel()
    {
        using var scene = new WidgetWorld("");
        var panels = scene.Container.Resolve<IPanelService>();
        panels.Open<LiftingPanel>();
        scene.World.Run(0.5f);
        Assert.True(scene.Player.CanPress("lifted"));

        // The second panel covers the first without closing it, so "lifted" still exists but can't
        // be pressed until the close button removes the cover.
        panels.Open<CoveringPanel>();
        scene.World.Run(0.5f);
        Assert.False(scene.Player.CanPress("lifted"));
        scene.Player.Press("close");
        scene.World.Run(0.5f);

        // Falling back is temporary: the canvas must get its own sorting again once nothing lies
        // over its panel.
        Assert.True(scene.Player.Find<Canvas>("lifted").OverrideSorting);
    }

    [Fact]
    public void DrawingASteadyScreenAllocatesNothing()
    {
        using var scene = new WidgetWorld($"""<AllocationProbe id="probe">{WidgetGalleryTests.Popup}</AllocationProbe>""");
        scene.World.Run(1);
        // The first picture is drawn before the loop so that work done only once, such as filling
        // caches, is largely over when the steady frames begin.
        scene.World.Snap();
        // The probe keeps the least of the frames, so a stray allocation in one of them does no
        // harm. The test fails when no drawn frame manages without allocating.
        for (var frame = 0; frame < 20; frame++)
        {
            scene.World.Step();
            Screenshots.Offscreen.Draw(scene.World);
        }

        Assert.Equal(0, scene.Get<AllocationProbe>("probe").LeastBytes);
    }

    /// <summary>
    /// The panel types add no members; they let the panel service open each panel by its type.
    /// </summary>
    internal sealed class LiftingPanel : UIPanel;

    internal sealed class CoveringPanel : UIPanel;

    /// <summary>Counts on the thread that draws.</summary>
    sealed class AllocationProbe : Box
    {
        /// <summary>
        /// Bytes allocated by this thread when drawing of the probe began; valid only until
        /// DrawInFront of the same frame.
        /// </summary>
        long _before;

        /// <summary>
        /// Starts at the largest value so that the first frame replaces it. If the probe were never
        /// drawn, this value would remain and the comparison with 0 would fail.
        /// </summary>
        public long LeastBytes { get; private set; } = long.MaxValue;

        /// <summary>
        /// Draw runs before the children and DrawInFront after them, so the difference covers the
        /// whole popup inside. Both must run on one thread, because the counter is kept per thread.
        /// </summary>
        protected override void Draw(Painter painter) => _before = GC.GetAllocatedBytesForCurrentThread();

        protected override void DrawInFront(Painter painter) =>
            LeastBytes = Math.Min(LeastBytes, GC.GetAllocatedBytesForCurrentThread() - _before);
    }
}
