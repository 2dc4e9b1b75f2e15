/*
 * Tests how music fades, pauses and changes volume. The constructor starts the menu piece and
 * keeps its settled gain, so later gains are read as a share of it. The game clock stands still
 * throughout, which proves that music runs on real time.
 */
using Brimvale.Engine.Audio;

namespace Brimvale.Frame.Tests.Audio;

public sealed class MusicServiceTests : SoundWorld
{
    readonly PlayedSound _menu;
    readonly float _full;

    public MusicServiceTests()
    {
        World.Clock.TimeScale = 0;
        Music.PlayMusicAsync("menu");
        // The second lets the fade-in end; read earlier, the gain would not be the full one.
        World.Run(1);
        _menu = Heard.Played[0];
        _full = _menu.Gain;
    }

    [Fact]
    public void AnotherPieceCrossFadesAndTheSameOneGoesOn()
    {
        Music.PlayMusicAsync("menu");
        Music.PlayMusicAsync("boss");
        World.Run(0.4f);
        Assert.Equal(["menu", "boss"], Heard.Names);
        // Asking for the same piece adds no voice. At 0.4 seconds both are near half, so the
        // cross-fade takes about 0.8.
        Assert.All(Heard.Played, piece => Assert.Equal(0.5f, piece.Gain / _full, 0.03f));

        World.Run(0.5f);
        Assert.True(_menu.IsPaused);
        Assert.Equal(_full, Heard.Played[1].Gain);
    }

    [Fact]
    public void APieceThatSoonComesBackGoesOnWhereItStopped()
    {
        Music.PlayMusicAsync("boss");
        World.Run(100);
        Music.PlayMusicAsync("menu");
        World.Run(1);
        // After 100 seconds the old voice is still kept and goes on, so no third one is heard.
        Assert.Equal(["menu", "boss"], Heard.Names);
        Assert.Equal((_full, false), (_menu.Gain, _menu.IsPaused));

        // Now boss has been away for 131 seconds, which is too long: its voice is stopped and a
        // new one starts.
        World.Run(130);
        Assert.True(Heard.Played[1].WasStopped);
        Music.PlayMusicAsync("boss");
        Assert.Equal(["menu", "boss", "boss"], Heard.Names);
    }

    [Fact]
    public void PausedMusicWaitsUntilAnotherPieceIsAskedFor()
    {
        Music.PauseMusic(true);
        World.Run(0.6f);
        // Asking for the piece that is paused does not wake it, whereas another piece starts at
        // full gain without a fade.
        Music.PlayMusicAsync("menu");
        World.Step();
        Assert.True(_menu.IsPaused);

        Music.PlayMusicAsync("victory-jingle");
        Assert.Equal((_full, false), (Heard.Played[1].Gain, Heard.Played[1].Loop));
    }

    [Fact]
    public void APauseThatIsTakenBackNeverHoldsTheMusic()
    {
        Music.PauseMusic(true);
        // The pause is withdrawn in the middle of its fade, which must not still pause the voice
        // when it ends.
        World.Run(0.2f);
        Music.PauseMusic(false);
        World.Run(0.6f);
        Assert.Equal((_full, false), (_menu.Gain, _menu.IsPaused));
    }

    [Fact]
    public void MultipliersGlideAndTheSavedVolumeActsAtOnce()
    {
        var half = Music.AddMusicVolumeMultiplier(0.5f);
        World.Run(0.25f);
        // Halfway from 1 to 0.5 after 0.25 seconds, so the glide takes about 0.5.
        Assert.Equal(0.75f, _menu.Gain / _full, 0.02f);
        World.Run(1);
        Music.SetMusicGlobalVolume(0.4f);
        World.Step();
        // One step is enough for the saved volume: 0.4 * 0.5 = 0.2.
        Assert.Equal(0.2f, _menu.Gain / _full, 0.001f);

        Music.RemoveMusicVolumeMultiplier(half);
        World.Run(0.6f);
        Assert.Equal(0.4f, _menu.Gain / _full, 0.001f);
    }
}
