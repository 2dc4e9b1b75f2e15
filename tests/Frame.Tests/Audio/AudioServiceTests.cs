/*
 * Tests the sound service over the real mix by asking for sounds and reading what the recorder
 * heard: names, gain, pitch and whether a voice was stopped. Sounds come either from the catalog
 * by name or from Stars, a container of three clips that tests copy with other settings. Time
 * passes only when a test runs or steps the world, so requests in between fall into the same
 * frame.
 */
using Brimvale.Common.Audio;

namespace Brimvale.Frame.Tests.Audio;

public sealed class AudioServiceTests : SoundWorld
{
    static readonly AudioContainer Stars = new() { Clips = ["star-1", "star-2", "star-3"] };

    /// <summary>
    /// A speed of 0 is a pause. The result must be the same as at triple speed, so the thinning
    /// cannot count in game time.
    /// </summary>
    [Theory]
    [InlineData(0)]
    [InlineData(3)]
    public void AHailOfPegsIsThinnedOutAlikeAtEveryGameSpeed(float speed)
    {
        World.Clock.TimeScale = speed;
        for (var frame = 0; frame < 60; frame++)
        {
            for (var ball = 0; ball < 5; ball++) Audio.PlaySfx("ball-peg");
            World.Step();
        }
        // 60 frames with 5 requests make 300, of which 20 are played.
        Assert.Equal(20, Heard.Played.Count);
        Assert.True(Heard.Names.Distinct().Count() > 3);
        Assert.All(Heard.Played, peg => Assert.Equal(1, peg.Pitch));
    }

    [Fact]
    public void MultiplyingClimbsAndBeginsAgainAfterARest()
    {
        // The rests of 0.2 seconds keep the climb going, and the one of 1.2 seconds starts it
        // over. The last rest is 0 because nothing follows it.
        foreach (var rest in new[] { 0.2f, 0.2f, 1.2f, 0 })
        {
            Audio.PlaySfx("ball-multiply");
            World.Run(rest);
        }
        Assert.Equal(["ball-multiply-1", "ball-multiply-2", "ball-multiply-3", "ball-multiply-1"], Heard.Names);
    }

    /// <summary>
    /// The part after the plus sign is what plays after the reset. Ordered goes on with 2, while
    /// OrderedRepeatLast begins again at 1. The selector's 7 is beyond the three clips and ends up
    /// at the last one.
    /// </summary>
    [Theory]
    [InlineData(PlaybackMode.Ordered, "1231" + "23")]
    [InlineData(PlaybackMode.OrderedRepeatLast, "1233" + "12")]
    [InlineData(PlaybackMode.Conditional, "3333" + "33")]
    public void VariantsFollowTheirModeBeforeAndAfterAReset(PlaybackMode mode, string expected)
    {
        var sound = Stars with { PlaybackMode = mode, ExternalSelector = () => 7 };
        Play(sound, 4);
        Audio.ResetPlayBackStrategy(sound);
        Play(sound, 2);
        Assert.Equal(expected, string.Concat(Heard.Names.Select(name => name[^1])));
    }

    [Fact]
    public void EachShuffledPassHasEveryVariant()
    {
        Play(Stars with { PlaybackMode = PlaybackMode.Shuffle }, 12);
        // 12 plays are 4 passes of 3 clips. Sorting a pass shows that it is complete, whatever its
        // order was.
        Assert.All(Heard.Names.Chunk(3), pass => Assert.Equal(Stars.Clips, pass.Order()));
    }

    [Fact]
    public void OnlyTheFirstStepWaitsForTheStartOffset()
    {
        Play(Stars with { TimingSettings = new() { SequenceDelay = 0.2f, StartOffset = 1 } }, 2);
        // The first clip is due at 1 second and the second at 1.2. The checks at 0.1, 1.1 and 1.3
        // seconds find none, one and two.
        World.Run(0.1f);
        Assert.Empty(Heard.Played);
        World.Run(1);
        Assert.Single(Heard.Played);
        World.Run(0.2f);
        Assert.Equal(2, Heard.Played.Count);
    }

    [Theory]
    [InlineData(false, new[] { false, false })]
    [InlineData(true, new[] { true, false, false })]
    public void AtItsLimitASoundIsDroppedOrCutsItsOldestVoice(bool cutPrevious, bool[] stopped)
    {
        // Two voices are allowed and three are asked for. Without cutting, the third is not heard
        // at all; with it, the first is stopped to make room.
        Play(Stars with { AllowOverlap = false, MaxVoices = 2, CutPrevious = cutPrevious }, 3);
        Assert.Equal(stopped, Heard.Played.Select(sound => sound.WasStopped));
    }

    [Fact]
    public void WithAllVoicesTakenTheLeastImportantGivesWay()
    {
        Play(Stars with { Priority = SoundPriority.Top }, 32);
        // 32 + 33 requests make 65 for 64 voices, so the last low one is dropped instead of
        // pushing out an equal.
        Play(Stars with { Priority = SoundPriority.Low }, 33);
        Assert.Equal(64, Heard.Played.Count);

        Play(Stars, 1);

        Assert.Equal(65, Heard.Played.Count);
        // Index 32 is the first low sound, after the 32 top ones, and so the oldest of the least
        // important.
        Assert.Same(Heard.Played[32], Assert.Single(Heard.Played, sound => sound.WasStopped));
    }

    [Fact]
    public void VictoryReplacesALesserStingerAndDucksTheMusicWhileItSounds()
    {
        Music.PlayMusicAsync("menu");
        World.Run(1);
        var music = Heard.Played[0];
        var full = music.Gain;

        // All three are asked for in one frame, so victory has to win both over the stinger before
        // it and over the one after it.
        foreach (var stinger in new[] { "wave-cleared", "victory", "chapter-start" }) Audio.PlaySfx(stinger);
        World.Run(0.15f);

        Assert.Equal(["menu", "victory"], Heard.Played.Where(sound => !sound.WasStopped).Select(sound => sound.Name));
        // Gain is linear, so the ratio is turned into decibels; -8 dB is about 0.4 of the full
        // gain.
        Assert.Equal(-8, 20 * Math.Log10(music.Gain / full), 0.01);
        World.Run(5);
        Assert.Equal(full, music.Gain);
    }

    [Fact]
    public void OneShotsFollowTheSharedSource()
    {
        Audio.PlayOneShotSFX("unlock", 0.5f);
        Audio.PlaySfx("upgrade");
        Audio.SetSFXGlobalVolume(0.5f);
        World.Step();
        // The one-shot takes up the later volume, 0.5 * 0.5 = 0.25, while the ordinary sound keeps
        // the gain it started with.
        Assert.Equal(0.25f, Heard.Played[0].Gain / Heard.Played[1].Gain, 0.001f);

        Audio.GetSFXAudioSource().Stop();
        Assert.Equal([true, false], Heard.Played.Select(sound => sound.WasStopped));
    }

    [Fact]
    public void NothingPlaysWhenMutedOrUnknown()
    {
        // A missing name, a container without clips and a volume of 0 must be silent without
        // throwing.
        Audio.PlaySfx("no-such-sound");
        Audio.PlaySfx(new AudioContainer());
        Audio.SetSFXGlobalVolume(0);
        Audio.PlaySfx("coin");
        Audio.PlayOneShotSFX("tap");
        Assert.Empty(Heard.Played);
    }

    [Fact]
    public void SoundsLeaveTheRulesDiceAlone()
    {
        Audio.PlaySfx("hit-light");
        // The first value still equals that of a fresh generator with seed 1, so choosing a
        // variant has drawn nothing from the world's random numbers.
        Assert.Equal(new SeededRandom(1).Value(), World.Random.Value());
    }

    void Play(AudioContainer sound, int times)
    {
        for (var i = 0; i < times; i++) Audio.PlaySfx(sound);
    }
}
