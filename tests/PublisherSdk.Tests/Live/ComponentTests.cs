/*
 * Builds small objects from XML templates and checks how live components behave in them: a
 * countdown with a turning icon, singletons and picture lookup. Objects come from the scene's
 * instantiator, and the countdown's end is read only after the clock has been set and the world
 * has run.
 */
using Brimvale.Engine;
using Brimvale.Engine.Injection;
using Brimvale.Engine.Interface;
using Brimvale.Engine.Templates;
using Zarnok.Live;
using Zarnok.Live.Offers;
using Zarnok.Live.Utils;

namespace Brimvale.PublisherSdk.Tests;

public sealed class ComponentTests : IDisposable
{
    readonly LiveScene _scene = new();

    public void Dispose() => _scene.Dispose();

    [Fact]
    public void ACountdownFollowsItsWindowAndTheWaitingIconTurnsClockwise()
    {
        var root = Make("""
            <Box>
              <Countdown _countdownText="#left" />
              <LoadingScreen _loadingIcon="#icon" />
              <Text id="left" />
              <Box id="icon" />
            </Box>
            """);
        var (countdown, text) = (root.GetComponent<Countdown>()!, root.GetComponentInChildren<Text>()!);
        countdown.Init(display: true, _scene.Feature<Offer>("market-hours").GetCondition<TimeConditions>());
        Assert.Equal(("Ends in 08:00:00", false), (text.Value, countdown.IsOver));

        _scene.Clock.Now += TimeSpan.FromHours(8);
        _scene.World.Run(1);

        Assert.Equal(("Last Chance", true), (text.Value, countdown.IsOver));
        // Countdown and LoadingScreen are components of the root, so its second child is the icon.
        // One second of frames takes it to about 150.
        Assert.InRange(root.Children[1].Transform.LocalRotation, 145, 155);
    }

    [Fact]
    public void OnlyTheFirstOfASingletonStaysUntilItIsDestroyed()
    {
        var singletons = _scene.Get<MonoSingletons>();
        Assert.Null(singletons.Instance<LonePanel>());

        var (first, second) = (Make("<Object><LonePanel /></Object>"), Make("<Object><LonePanel /></Object>"));
        // Both panels exist before this step, after which the duplicate is gone.
        _scene.World.Step();
        Assert.Equal((first, true), (singletons.Instance<LonePanel>()!.Object, second.IsDestroyed));
        Assert.Equal(2, _scene.Log.Warnings.Count);

        first.DestroyNow();
        // Make is evaluated before the lookup, so the new panel must take the freed place without
        // a world step.
        Assert.Same(Make("<Object><LonePanel /></Object>"), singletons.Instance<LonePanel>()!.Object);
    }

    /// <summary>
    /// Ids match regardless of case, and an entry without a sprite falls back to the default just
    /// as an unknown or null id does. The config is given no badge pictures, so that lookup gives
    /// null.
    /// </summary>
    [Theory]
    [InlineData("Gems", "icon-diamond")]
    [InlineData("blank", "gift")]
    [InlineData("unknown", "gift")]
    [InlineData(null, "gift")]
    public void APictureThatADocumentNamesIsFoundOrReplaced(string? id, string drawing)
    {
        var pictures = new SpriteDictionarySO
        {
            spriteEntries =
                [new() { id = "gems", sprite = "icon-diamond" }, new() { id = "blank" }, new() { id = "default", sprite = "gift" }],
        };
        var config = new UIOffersConfigSO { items = pictures };
        _scene.Get<IInstantiator>().Inject(pictures);
        _scene.Get<IInstantiator>().Inject(config);

        Assert.Equal((drawing, null), (config.GetItemImageById(id), config.GetBadgeIconById(id)));
    }

    SceneObject Make(string template) =>
        _scene.Get<IInstantiator>().Instantiate(ContentCatalog.Empty.With("templates/made.xml", template).Template("made"));
}

/// <summary>
/// The template tag names this type, and its empty body leaves only the base class's behaviour
/// under test.
/// </summary>
public sealed class LonePanel : MonoSingleton<LonePanel>;
