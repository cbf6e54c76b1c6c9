namespace Game;

/// <summary>Lets a text count to a new amount within a fifth of a second.</summary>
internal sealed class CountingText(Text text, float speed)
{
    private const float longestChange = 0.2f;

    private readonly KestGradientNumber number = new(0, speed, longestChange);
    private readonly KestAmount written = new KestAmount(0).Abbreviate();

    internal void Jump(int amount)
    {
        number.Init(amount);
        Write(amount);
    }

    /// <summary>Counts on towards an amount; to be called once a frame.</summary>
    internal void Follow(int amount)
    {
        if (number.GetReal() != amount) number.Set(amount, speed: -1);
        // A float has no room for the last digits of a large amount.
        var now = number.Get() == amount ? amount : (int)MathF.Round(number.Get());
        if (now != written.amount) Write(now);
        number.Update(Time.unscaledStep);
    }

    private void Write(int amount)
    {
        written.amount = amount;
        text.text = written.ToString();
    }
}
