/*
 * Opens each sample in each language and fails with the mistakes found, each led by its language,
 * so that one run shows them together.
 */
namespace ClientTests;

public class SampleTests
{
    public static TheoryData<string> names => [.. Sample.all.Select(sample => sample.name)];

    [Theory]
    [MemberData(nameof(names))]
    public void TheScreenOpensWithoutAMistakeInEachLanguage(string name)
    {
        var sample = Sample.all.Single(each => each.name == name);
        Mistakes.AssertNone(Sample.languages.SelectMany(language => sample.Open(language).Select(mistake => $"{language}: {mistake}")));
    }
}
