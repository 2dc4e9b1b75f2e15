namespace Brimvale.Synthesiser;

/// <summary>Something in a recipe can't be played; the word helps to find its line.</summary>
public sealed class RecipeException(string cause, string word) : Exception(cause)
{
    public string Word => word;
}

/// <summary>A mistake with its place, in the form that compilers use, so that a build shows it as an error to click on.</summary>
public sealed class RecipeFileException(string file, int line, string cause) : Exception($"{file}({line}): error: {cause}");
