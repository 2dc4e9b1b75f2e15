/*
 * Checks how characters play their clips: which events they raise and when, hit stops, pauses,
 * variants and the points on the body, and that the content files are sound. Listen creates a
 * character in the test's World and writes its events and finished clips into _heard, in the order
 * they come. The tests then step the world by chosen frame lengths and compare that list or the
 * character's time.
 */
using System.Numerics;
using Brimvale.Engine.Animation;

namespace Brimvale.Engine.Tests.Animation;

public sealed class CharacterTests : IDisposable
{
    readonly World _world = new();
    readonly List<string> _heard = [];

    public void Dispose() => _world.Dispose();

    [Theory]
    [InlineData(1 / 240f, 1)]
    [InlineData(1 / 60f, 3)]
    [InlineData(0.3f, 1)]
    [InlineData(0.3f, 20)]
    public void EventsComeOnceAndInOrderWhateverTheFrameAndSpeed(float frame, float speed)
    {
        var mound = Listen("mound");
        mound.Speed = speed;
        // The cases range from many small frames to one that covers 6 seconds of clip at a stroke
        // (0.3 at speed 20). The list must be the same in each, with nothing skipped or repeated
        // and the end after the last event.
        mound.Play("attack", then: "idle");

        for (var time = 0f; time < 1; time += frame) _world.Step(frame);

        Assert.Equal(["Step", "Action", "Land", "Land", "end of attack"], _heard);
        Assert.Equal("idle", mound.ClipName);
    }

    [Fact]
    public void ALongFrameRaisesTheEventsOfEveryLoopInIt()
    {
        var mound = Listen("mound");
        mound.Play("run");
        // Chosen so that one frame of 0.25 seconds covers exactly three rounds of the clip, each
        // with its Step and Land.
        mound.Speed = 3 * mound.LengthOf("run") / 0.25f;

        _world.Step(0.25f);

        Assert.Equal(["Step", "Land", "Step", "Land", "Step", "Land"], _heard);
    }

    [Fact]
    public void AHitStopOnActionHoldsTheContactPoseForItsLength()
    {
        var hero = Listen("yasuhiro");
        // The handler runs at every event, and a length of 0 stands for no stop at the others.
        hero.ClipEventReached += name => hero.HitStop(name == ClipEvents.Action ? 0.25f : 0);
        hero.Play("attack");

        _world.Step(0.3f);
        _world.Step(0.2f);
        Assert.Equal(hero.TimeOf("attack", ClipEvents.Action), hero.Time);

        // The stop of 0.25 takes up the whole step of 0.2 and 0.05 of this one. The other 0.05
        // must move the clip on, so no time is lost at the end of the hold.
        _world.Step(0.1f);
        Assert.Equal(hero.TimeOf("attack", ClipEvents.Action) + 0.05f, hero.Time, 0.001f);
    }

    [Fact]
    public void AListenerThatStartsAnotherClipHearsNoMoreOfTheOldOne()
    {
        var mound = Listen("mound");
        // Listen has subscribed first, so "Step" is noted before this handler changes the clip.
        // The frame covers 3 seconds of clip, enough to reach the later events of the attack and
        // its end, and neither may be heard.
        mound.ClipEventReached += _ => mound.Play("idle");
        mound.Play("attack");
        mound.Speed = 10;

        _world.Step(0.3f);

        Assert.Equal(["Step"], _heard);
    }

    [Theory]
    [InlineData(false, false)]
    [InlineData(true, true)]
    public void OnlyRealTimeGoesOnInAPause(bool realTime, bool finishes)
    {
        var hero = Listen("yasuhiro");
        hero.UsesRealTime = realTime;
        hero.Play("attack");
        _world.Clock.TimeScale = 0;

        _world.Run(1);

        Assert.Equal(finishes, hero.IsFinished);
    }

    [Fact]
    public void VariantsPlayUnderTheUsualNameAndUnitsBreatheOutOfStep()
    {
        var (newt, twin) = (Listen("newt"), Listen("newt"));
        // Two of a kind must not start at the same point of their clip, or they would move as one.
        Assert.NotEqual(newt.Time, twin.Time);

        newt.Play("attack");

        Assert.Equal("attack.spit", newt.Clip!.Name);
        Assert.True(newt.IsPlaying("attack"));
        // The world's own generator must still give the first number of its seed. Spreading the
        // units and choosing a variant must not draw from it, or looks would change the course of
        // the game.
        Assert.Equal(new SeededRandom(1).Next(1000000), _world.Random.Next(1000000));
    }

    [Fact]
    public void PointsFollowPlaceAndScaleButNotTheClip()
    {
        var hero = Listen("yasuhiro");
        (hero.Transform.Position, hero.Transform.LocalScale) = (new Vector2(3, 1), new Vector2(2));
        hero.Play("jump");
        _world.Run(0.15f);

        Assert.Equal(3, hero.BodyPoint.X);
        // At scale 2 the point lies Height / 135 above the position. It stays there although the
        // jump is under way, as effects and bars would otherwise leap along.
        Assert.Equal(1 + hero.Looks!.Height / 135, hero.BodyPoint.Y, 0.001f);
        Assert.True(hero.HeadPoint.Y > hero.Bounds.Max.Y);
    }

    [Fact]
    public void EveryCharacterFitsItsDrawingAndHasTheCommonClips()
    {
        string[] common = ["idle", "run", "attack", "attack-2", "skill", "block", "hit", "stun", "death", "victory", "appear"];
        Assert.All(_world.Characters.Names, name =>
        {
            var (looks, drawing) = (_world.Characters.Get(name), _world.Art.Get(name));
            Assert.All(common, clip => Assert.NotNull(looks.FindClip(clip)));
            Assert.NotNull(looks.FindClip("attack")!.TimeOf(ClipEvents.Action));
            // The height is written by hand in the character's data, so it may differ from the
            // drawing by up to 12 of the drawing's units.
            Assert.Equal(looks.Root.Y - drawing.Bounds.Top, looks.Height, 12f);
            Assert.True(looks.Eyes == null || drawing.HasPart(looks.Eyes.Part));
        });
    }

    [Theory]
    [InlineData("""{"head": {"rotation": [[0, 0], [1, 5, "bouncy"]]}}""", "unknown easing 'bouncy'")]
    [InlineData("""{"head": {"rotaton": [[0, 0]]}}""", "unknown word 'rotaton'")]
    [InlineData("""{"head": {"rotation": [[1, 0], [0, 5]]}}""", "in order of time")]
    [InlineData("""{"head": {"offset": [[0, 4]]}}""", "takes x and y")]
    [InlineData("""{"head": {"scale": [[0, 0]]}}""", "greater than 0")]
    [InlineData("""{}, "events": {"Action": [2]}""", "after the end of 'nod'")]
    [InlineData("""{"head": [0 0]}""", "unexpected character")]
    public void ABrokenClipNamesFileLineAndCause(string tracks, string cause)
    {
        // The tracks stand on the third line, which the message must name. One case closes the
        // tracks itself and adds events after them, with one at 2 in a clip of length 1.
        var json = "{\"clips\": {\n\"nod\": {\"length\": 1,\n\"tracks\": " + tracks + "\n}}}";

        var error = Assert.Throws<ContentException>(() => CharacterClip.ParseAll("family.json", json));

        Assert.StartsWith("family.json(3): ", error.Message);
        Assert.Contains(cause, error.Cause);
    }

    /// <summary>
    /// Recording is subscribed here, before any handler of a test, so an event is in the list by
    /// the time the test reacts to it.
    /// </summary>
    Character Listen(string drawing)
    {
        var character = _world.CreateObject().AddComponent(new Character { Drawing = drawing });
        character.ClipEventReached += _heard.Add;
        character.ClipFinished += clip => _heard.Add($"end of {clip}");
        return character;
    }
}
