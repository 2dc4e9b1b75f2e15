/*
 * Runs one build from the command line and turns its outcome into an exit code: 0 when nothing
 * went wrong, 1 for mistakes in recipes or trouble with files, 2 for unusable arguments.
 */
using Brimvale.Synthesiser;

if (args is not [var recipes, var output] || !Directory.Exists(recipes))
{
    Console.Error.WriteLine("usage: Brimvale.Synthesiser <folder of recipes> <folder for the sounds>");
    return 2;
}

var build = new SoundBuild(Path.GetFullPath(recipes), Path.GetFullPath(output));
try
{
    // The parallel loop in Run wraps failures in an AggregateException, hence the look at the base
    // exception below.
    build.Run();
}
catch (Exception error) when (error.GetBaseException() is IOException or UnauthorizedAccessException)
{
    Console.Error.WriteLine($"error: the sounds could not be made: {error.GetBaseException().Message}");
    return 1;
}

if (build.Made.Count > 0) Console.WriteLine($"Sounds made: {string.Join(", ", build.Made.Order())}");
foreach (var error in build.Errors.Distinct().Order()) Console.Error.WriteLine(error);
return build.Errors.Count == 0 ? 0 : 1;
