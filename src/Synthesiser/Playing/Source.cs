namespace Brimvale.Synthesiser;

/// <summary>What swings before any filter or envelope.</summary>
public abstract class Source
{
    /// <summary>The next sample.</summary>
    /// <param name="step">The pitch in waves for each sample.</param>
    /// <param name="part">How much of the sound is over, from 0 to 1.</param>
    public abstract double Next(double step, double part);

    public static Source Create(Layer layer, double hertz, Dice dice) => layer.Source switch
    {
        "sine" => new Wave((phase, _) => Sine(phase)),
        "triangle" => new Wave((phase, _) => 1 - 4 * Math.Abs(phase - .5)),
        "saw" => new Wave((phase, step) => 1 - 2 * phase + Smooth(phase, step)),
        "square" => new Wave(Square),
        "fm" => new Fm(layer),
        "noise" => new Noise(dice),
        "dust" => new Dust(dice),
        "pluck" => new Pluck(hertz, dice),
        var name when Bodies.TryGetValue(name, out var body) => new Struck(body, layer.Decay),
        var name => throw new RecipeException($"there is no source '{name}'", name),
    };

    // Struck things ring at several pitches at once. Which ones is what tells wood from glass.
    // Each partial: pitch over the lowest, level, and how many times faster it dies.
    static readonly Dictionary<string, (double Pitch, double Level, double Speed)[]> Bodies = new()
    {
        ["marimba"] = [(1, 1, 1), (3.93, .22, 3), (9.2, .06, 7)],
        ["kalimba"] = [(1, 1, 1), (2, .12, 1.5), (5.4, .16, 4), (8.2, .05, 7)],
        ["vibes"] = [(1, 1, 1), (4, .28, 2), (10, .06, 5)],
        ["celesta"] = [(1, 1, 1), (2, .18, 1.3), (4, .2, 2.2), (7.1, .05, 5)],
        ["glass"] = [(1, 1, 1), (2.32, .35, 1.6), (4.25, .2, 2.6), (6.63, .1, 4)],
        ["bell"] = [(.5, .35, .7), (1, 1, 1), (2, .5, 1.4), (3, .28, 2), (4.02, .2, 2.8), (5.4, .1, 4), (6.7, .06, 5)],
        ["steel"] = [(1, .7, 1), (1.47, .6, 1.2), (2.09, .55, 1.3), (2.56, .4, 1.7), (3.39, .4, 2), (4.08, .25, 2.6), (5.6, .16, 3.5)],
        ["wood"] = [(1, 1, 1), (2.57, .45, 1.5), (4.95, .2, 2.5)],
        ["skin"] = [(1, 1, 1), (1.59, .5, 1.8), (2.14, .32, 2.4), (2.65, .2, 3), (3.16, .12, 4)],
        ["piano"] = [(1, 1, 1), (2.001, .5, 1.3), (3.004, .3, 1.7), (4.009, .17, 2.2), (5.016, .1, 2.8), (6.03, .06, 3.5), (7.05, .03, 4)],
    };

    static readonly double[] Table = [.. Enumerable.Range(0, 4097).Select(i => Math.Sin(Math.Tau * i / 4096))];

    /// <summary>Sine of a phase in whole waves, from a table: three times as fast as Math.Sin, and off by only -130 dB.</summary>
    protected static double Sine(double phase)
    {
        var at = (phase - Math.Floor(phase)) * 4096;
        var i = (int)at;
        return Table[i] + (Table[i + 1] - Table[i]) * (at - i);
    }

    static double Square(double phase, double step) =>
        (phase < .5 ? 1 : -1) + Smooth(phase, step) - Smooth(phase < .5 ? phase + .5 : phase - .5, step);

    // Rounds the jump of saw and square waves over two samples. Bare jumps fold back as harsh false tones.
    static double Smooth(double phase, double step)
    {
        if (phase < step) return -(1 - phase / step) * (1 - phase / step);
        if (phase > 1 - step) return (1 - (1 - phase) / step) * (1 - (1 - phase) / step);
        return 0;
    }

    sealed class Wave(Func<double, double, double> shape) : Source
    {
        double _phase;

        public override double Next(double step, double part)
        {
            _phase += step;
            if (_phase >= 1) _phase -= 1;
            return shape(_phase, step);
        }
    }

    sealed class Fm(Layer layer) : Source
    {
        double _phase, _bender;

        public override double Next(double step, double part)
        {
            _phase += step;
            _bender += step * layer.Ratio;
            return Sine(_phase + layer.Index.At(part) * Sine(_bender) / Math.Tau);
        }
    }

    sealed class Struck((double Pitch, double Level, double Speed)[] body, double decay) : Source
    {
        readonly double[] _phases = new double[body.Length];
        readonly double[] _levels = [.. body.Select(b => b.Level)];
        readonly double[] _falls = [.. body.Select(b => Math.Exp(-6.9 * (b.Speed - 1) / (decay * Sound.Rate)))];

        public override double Next(double step, double part)
        {
            double sum = 0;
            for (var i = 0; i < body.Length; i++)
            {
                if (step * body[i].Pitch > .4) continue;   // too high for the sample rate
                _phases[i] += step * body[i].Pitch;
                _levels[i] *= _falls[i];
                sum += _levels[i] * Sine(_phases[i]);
            }
            return sum;
        }
    }

    /// <summary>Noise that gets softer towards the highs, like wind and surf; the plain kind hisses.</summary>
    sealed class Noise(Dice dice) : Source
    {
        double _middle, _fast;

        public override double Next(double step, double part)
        {
            var x = dice.Next();
            _middle = .963 * _middle + .2965 * x;
            _fast = .57 * _fast + 1.0527 * x;
            return _middle + _fast + .1848 * x;
        }
    }

    /// <summary>Single clicks by chance, as many a second as the note has hertz: sparks, splinters, bubbles.</summary>
    sealed class Dust(Dice dice) : Source
    {
        public override double Next(double step, double part) => dice.Next() > 1 - 2 * step ? dice.Next() * 4 : 0;
    }

    /// <summary>A string: noise runs round a loop as long as one wave and loses some of its edge at every turn.</summary>
    sealed class Pluck : Source
    {
        readonly double[] _loop = new double[4096];
        int _at;
        double _last;

        public Pluck(double hertz, Dice dice)
        {
            var wave = (int)(Sound.Rate / hertz) + 2;
            if (wave >= _loop.Length) throw new RecipeException("no string is long enough for so low a note", "pluck");
            var noise = new double[wave];
            for (var i = 0; i < wave; i++) noise[i] = dice.Next();
            // Plucked at a fifth of its length, which thins out every fifth overtone.
            for (var i = 0; i < wave; i++) _loop[i] = noise[i] - .8 * noise[(i + wave / 5) % wave];
            _at = wave;
        }

        public override double Next(double step, double part)
        {
            var from = _at - (1 / step - .5) + _loop.Length;
            var whole = (int)from;
            var a = _loop[whole % _loop.Length];
            var b = _loop[(whole + 1) % _loop.Length];
            var now = a + (b - a) * (from - whole);
            var next = .499 * (now + _last);
            _last = now;
            _loop[_at] = next;
            _at = (_at + 1) % _loop.Length;
            return next;
        }
    }
}
