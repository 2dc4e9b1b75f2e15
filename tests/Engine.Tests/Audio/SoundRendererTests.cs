using Brimvale.Engine.Audio;

namespace Brimvale.Engine.Tests.Audio;

public sealed class SoundRendererTests : IDisposable
{
    readonly TemporaryFolder _folder = new();
    readonly SoundRenderer _renderer = new();

    public void Dispose()
    {
        _renderer.Dispose();
        _folder.Dispose();
    }

    [Theory]
    [InlineData(700, 1)]
    [InlineData(700, 2)]
    [InlineData(SoundClip.Rate * 6, 1)]
    [InlineData(SoundClip.Rate * 6, 2)]
    public void ALoopComesOutSampleForSampleWithoutASeam(int frames, int channels)
    {
        static short Sample(int frame, int channel) => (short)(frame % 9973 - channel * 5000);
        _renderer.Start(1, SoundClip.Open(WriteWave(frames, channels, Sample)), gain: 1, pitch: 1, loop: true);

        var heard = Render(frames + 1000).Select(sample => (short)MathF.Round(sample * short.MaxValue));

        Assert.True(heard.SequenceEqual(Enumerable.Range(0, (frames + 1000) * 2).Select(i => Sample(i / 2 % frames, i % channels))));
    }

    [Fact]
    public void AFasterClipEndsSooner()
    {
        _renderer.Start(1, Steady(1000), gain: 1, pitch: 2, loop: false);
        Assert.Equal(500 * 2, Render(1000).Count(sample => sample != 0));
    }

    [Theory]
    [InlineData("stop")]
    [InlineData("pause")]
    [InlineData("mute")]
    public void SilenceComesWithoutAClick(string how)
    {
        _renderer.Start(1, Steady(5000), gain: 1, pitch: 1, loop: true);
        var before = Render(512);
        if (how == "stop") _renderer.Stop(1);
        if (how == "pause") _renderer.Adjust(1, gain: 1, paused: true);
        if (how == "mute") _renderer.IsMuted = true;

        float[] heard = [.. before, .. Render(512), .. Render(512)];

        Assert.All(heard.Zip(heard.Skip(1)), pair => Assert.InRange(pair.First - pair.Second, -0.01f, 0.01f));
        Assert.All(heard[^1024..], sample => Assert.Equal(0, sample));
    }

    [Fact]
    public void AFileThatIsCutShortIsRefused()
    {
        var path = WriteWave(1000, 1, (_, _) => 1);
        File.WriteAllBytes(path, File.ReadAllBytes(path)[..500]);
        Assert.Throws<IOException>(() => SoundClip.Open(path));
    }

    SoundClip Steady(int frames) => SoundClip.Open(WriteWave(frames, 1, (_, _) => 16000));

    float[] Render(int frames)
    {
        var samples = new float[frames * 2];
        _renderer.Render(samples);
        return samples;
    }

    string WriteWave(int frames, int channels, Func<int, int, short> sample)
    {
        var path = Path.Combine(_folder.Path, "clip.wav");
        using var file = new BinaryWriter(File.Create(path));
        file.Write("RIFF\0\0\0\0WAVEfmt \x10\0\0\0\x01\0"u8);
        file.Write((short)channels);
        file.Write(SoundClip.Rate);
        file.Write("\0\0\0\0\0\0\x10\0data"u8);
        file.Write(frames * channels * 2);
        for (var i = 0; i < frames * channels; i++) file.Write(sample(i / channels, i % channels));
        return path;
    }
}
