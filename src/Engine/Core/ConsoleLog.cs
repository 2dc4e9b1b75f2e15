using System.Text.RegularExpressions;

namespace Brimvale.Engine;

/// <summary>Writes messages to the terminal, without their colour and bold tags; warnings and errors go to the error stream.</summary>
public sealed partial class ConsoleLog(ELogLevel lowest = ELogLevel.Info) : ILog
{
    public event Action<ELogLevel, string>? Written;

    public void Write(ELogLevel level, string message)
    {
        if (level >= lowest)
        {
            var plain = StyleTag().Replace(message, "");
            if (level == ELogLevel.Info) Console.Out.WriteLine(plain);
            else Console.Error.WriteLine($"{level}: {plain}");
        }
        Written?.Invoke(level, message);
    }

    [GeneratedRegex("</?(color(=[^>]*)?|b)>")]
    private static partial Regex StyleTag();
}
