/*
 * Tests components that are nested in the markup of a button, row, image or text and change how it
 * behaves. Each test builds a small WidgetWorld, replaces a service with a scripted answer where
 * the component depends on one, and acts as a player would through press, pointer or time. Results
 * are read from what is visible, from counted clicks or from recorded calls. The last test gathers
 * parts that are mainly judged by a picture.
 */
using System.Numerics;
using Brimvale.Common.Ads;
using Brimvale.Common.Analytics;
using Brimvale.Common.BubblePopups;
using Brimvale.Common.Heroes;
using Brimvale.Engine.Definitions;
using Brimvale.Engine.Injection;
using Brimvale.Engine.Input;
using Brimvale.Engine.Interface;
using Brimvale.Engine.Templates;
using Brimvale.UI.BubblePopups;
using Brimvale.UI.Widgets;

namespace Brimvale.Screens.Tests.Widgets;

/// <summary>The small components that a template adds to a button, a list or a text.</summary>
public sealed class WidgetPartsTests
{
    /// <summary>
    /// Without attributes ButtonAnimation scales its own button. With _scaleSelf off only the added
    /// neighbour is expected to move, and UIButtonPunchScale is pointed at the neighbour by its
    /// target.
    /// </summary>
    [Theory]
    [InlineData("<ButtonAnimation />", "button")]
    [InlineData("<ButtonAnimation _scaleSelf='false' _additionalObjects='#beside' />", "beside")]
    [InlineData("<UIButtonPunchScale target='#beside' />", "beside")]
    public void APressScalesItsTargetWhichComesBackAndTheButtonStillClicks(string part, string target)
    {
        using var scene = new WidgetWorld(
            $"<Button id='button' style='primary' size='300 120'>{part}</Button><Box id='beside' size='9' />");
        var (button, scaled, clicks) = (scene.Get<UIButton>("button"), scene.Get<Box>(target).Transform, 0);
        button.Click += () => clicks++;

        scene.Player.Send(InputEvent.Down(button.ScreenRect.Center));
        scene.World.Run(0.03f);
        // 0.03 seconds after the press the animation is under way, so the test asks only that the
        // scale has left 1, not for an exact value.
        Assert.NotEqual(Vector2.One, scaled.LocalScale);

        scene.Player.Send(InputEvent.Up(button.ScreenRect.Center));
        scene.World.Run(1);
        // The comparison is exact: a scale that stops close to 1 would fail, and so would a click
        // that is lost or counted twice.
        Assert.Equal((Vector2.One, 1), (scaled.LocalScale, clicks));
    }

    [Fact]
    public void AButtonThatCannotBePaidForStillClicksAndReportsIt()
    {
        List<string> calls = [];
        // Both parts sit on the same button, so the press has to reach the analytics although the
        // other part marks the price as too high. The scripted service notes the name of each
        // member called and answers null.
        using var scene = new WidgetWorld("""
            <Button id="buy" style="primary" size="300 120">
              <UIAffordableButton _priceTexts="#price" /><UIButtonAnalytics _buttonName="buy" />
            </Button>
            <Text id="price" style="number" value="40" at="0 200" />
            """, services => services.BindInstance(Answering.As<IAnalyticsService>((call, _) =>
            {
                calls.Add(call);
                return null;
            })));

        scene.Get<UIAffordableButton>("buy").Initialize(isAffordable: false);
        scene.Player.Press("buy");

        // Lack of money shows in the colour of the price text found through "#price", not in a
        // refused click. The list must hold exactly one call, so a second report would fail as
        // well.
        Assert.Equal(Palette.Lacking, scene.Get<Text>("price").Color);
        Assert.Equal([nameof(IAnalyticsService.TrackCustomEvent)], calls);
    }

    [Theory]
    [InlineData(false, "video")]
    [InlineData(true, "free")]
    public void AVideoButtonShowsWhatThePlayerMustDo(bool isSuperPremium, string shown)
    {
        // The markup ties the button's click to the component's OnRVButtonClick, which in turn
        // runs the action set below. The ads service gives the same answer to whichever member is
        // asked, so one flag decides between the two contents.
        using var scene = new WidgetWorld("""
            <Button id="watch" size="300 120" click="OnRVButtonClick">
              <UIRVButtonConfigurator _defaultAdContent="#video" _superPremiumContent="#free" />
              <Text id="video" value="video" /><Text id="free" value="free" />
            </Button>
            """, services => services.BindInstance(Answering.As<IAdsService>((_, _) => isSuperPremium)));
        var clicks = 0;
        scene.Get<UIRVButtonConfigurator>("watch").SetOnClickAction(() => clicks++);
        scene.Player.Press("watch");

        Assert.Equal([shown], scene.Player.VisibleTexts);
        Assert.Equal(1, clicks);
    }

    [Fact]
    public void AListOfDotsFollowsItsCountAndEachDotKnowsItsPage()
    {
        using var scene = new WidgetWorld("<Row id='dots' gap='12' />");
        // The list reads the count through a delegate at each UpdateItems, so changing the
        // variable is enough. The start value -1 is no page, which keeps a missed press from
        // passing as page 0.
        var (count, chosen) = (4, -1);
        var dots = new UIListController<UIOnboardingDot>(
            scene.Container.Resolve<ContentCatalog>().Template("onboarding-dot"), scene.Get<Box>("dots").Object, () => count,
            (index, dot) => dot.Initialize(index, page => chosen = page), false, scene.Container.Resolve<IInstantiator>());
        dots.UpdateItems();
        count = 3;
        dots.UpdateItems();
        scene.World.Step();
        scene.Player.Press(dots.UIItems[2].GetComponent<Box>()!);

        // Going from 4 to 3 switches the fourth dot off but keeps it in UIItems. Code that walks
        // this list has to look at ActiveSelf and not only at the number of items.
        Assert.Equal([true, true, true, false], dots.UIItems.Select(dot => dot.Object.ActiveSelf));
        Assert.Equal(2, chosen);
    }

    [Fact]
    public void ATappedLinkIsOpened()
    {
        // The quotation marks around the address are escaped because the link tag itself stands
        // inside an attribute. The opened address is expected without them.
        using var scene = new WidgetWorld("""
            <Text id="terms" style="body" value="&lt;link=&quot;https://example.org/terms&quot;>Terms&lt;/link>"><HyperLinkOpener /></Text>
            """);
        List<string> opened = [];
        // The simulated device reports the address through an event, so no browser is started.
        scene.World.Device.AddressOpened += opened.Add;
        scene.Player.Press("terms");

        Assert.Equal(["https://example.org/terms"], opened);
    }

    [Fact]
    public void TheRestAreDrawnSideBySide()
    {
        // Puts the remaining parts into one picture. References such as "#hero" and "#gem" point
        // to ids in the same markup, so an id and its references have to be renamed together.
        using var scene = new WidgetWorld("""
            <Shape color="#3A3F85" /><PanelPrewarm><_relatedPanel reference="covering-panel" /></PanelPrewarm>
            <Image id="hero" place="540,500 600"><UIHeroIllustration _heroImage="#hero" /></Image>
            <Text id="version" style="label" place="540,900"><GameVersionText _text="#version" /></Text>
            <MultiImageButton id="tinted" interactable="false" place="300,1100 160">
              <MultiImageTargetGraphics targetGraphics="#gem" /><Image id="gem" sprite="icon-diamond" size="160" />
            </MultiImageButton>
            <Image id="locked" sprite="icon-coin" place="540,1100 160"><MaterialSwaper /></Image>
            <Image id="red" sprite="icon-coin" place="780,1100 160"><ColorSwaper _color2="#FF4040" /></Image>
            """);
        var hero = scene.Container.Resolve<DefinitionLibrary>().All<HeroDefinition>()[0];
        // Displaying the hero is asynchronous, so the world is run until the task has finished;
        // otherwise the picture could be taken without the illustration.
        scene.World.RunUntil(scene.Get<UIHeroIllustration>("hero").DisplayAsync(hero));
        // Both parts are reached through ISwaper, though one changes the material and the other
        // the colour. Passing false brings the two images into their swapped look for the picture.
        scene.Get<ISwaper>("locked").Swap(false);
        scene.Get<ISwaper>("red").Swap(false);
        // A custom bubble gets its content from the callback, which casts to the class that
        // belongs to this template. Another template would need another cast.
        scene.Container.Resolve<IBubblePopupsService>().ShowCustomBubble(
            scene.Container.Resolve<ContentCatalog>().Template("text-with-title-and-subtitle-bubble"),
            bubble => ((TextWithTitleAndSubtitleBubble)bubble).Show("Kunai", "Rare card", "Throws a kunai after every attack."),
            new(540, 1650));
        scene.World.Run(1);
        scene.World.Snap("widget-parts");

        Assert.Contains("Rare card", scene.Player.VisibleTexts);
        // The version text has no value in the markup, so finding the application's version on
        // screen proves that GameVersionText wrote it.
        Assert.Contains(scene.World.Application.Version, scene.Player.VisibleTexts);
        Assert.Empty(scene.Player.OverflowingTexts);
    }
}
