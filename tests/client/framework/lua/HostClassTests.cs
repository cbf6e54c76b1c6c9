/*
 * Shows how Lua scripts use C# objects and classes: reading and setting members, choosing between
 * overloads, passing callbacks and reporting mistakes. Animal and Cat are made for this, with
 * members picked to cover awkward signatures. Script and Eval come from the base class; the object
 * handed over is x in an expression and the ... of a longer script. Results come back converted to
 * C# values and are compared there.
 */
namespace ClientTests;

public class HostClassTests : ScriptTests
{
    /// <summary>
    /// The values have a gap, so a script's 4 has to be matched by value, not by position.
    /// </summary>
    public enum Mood { Calm = 1, Angry = 4 }

    /// <summary>
    /// Talk has a body only here, so it is not a member of Animal or Cat; the lookup must search
    /// the interfaces as well.
    /// </summary>
    public interface ITalks
    {
        string Talk() => "hm";
    }

    public class Animal(string name) : ITalks
    {
        public static int born = 3;
        public const int Legs = 4;

        public readonly string name = name;
        public int age;
        /// <summary>
        /// Cat hides this property with a field of the same name, and a script must get the field's
        /// 9, the member of the most derived class.
        /// </summary>
        public int lives => 1;
        public Mood mood { get; set; } = Mood.Calm;
        public Vector3 place = new(1, 2, 3);
        public Action<int>? onBirthday;
        public event Func<string, string>? asked;
        public List<int> marks = [1, 2, 3];
        public DateTime day = new(2024, 5, 6);

        public static Animal Make(string name, int age = 7) => new(name) { age = age };
        public float Add(float a, float b) => a + b;
        /// <summary>
        /// The Eat forms differ only in the parameter's type, so the kind of Lua value decides: 2
        /// takes int, 2.5 takes float, and a table of animals takes the list.
        /// </summary>
        public string Eat(int amount) => $"int {amount}";
        public string Eat(float amount) => $"float {amount}";
        public string Eat(string what) => $"text {what}";
        public string Eat(Animal other) => $"animal {other?.name}";
        public string Eat(IReadOnlyList<Animal> others) => $"animals {others.Count}";
        public string Eat(Mood mood) => $"mood {mood}";
        public string Eat(Action<int> feeder) => "feeder";
        public string Walk(int x, int y, int z) => "whole";
        /// <summary>
        /// One fraction among the arguments is enough to choose this form; Walk(0.5, 2, 3) must not
        /// lose its half. Feed does the same for the elements of a table, wherever the fraction
        /// stands.
        /// </summary>
        public string Walk(float x, float y, float z) => "exact";
        public string Feed(int[] portions) => "whole";
        public string Feed(float[] portions) => "exact";
        public string Sleep(int hours = 8, string where = "here") => where + hours;
        public string Sleep(string where) => where;
        /// <summary>
        /// A script leaves out the out argument and gets out and ref values back after the result:
        /// Split(7, 1) gives true, 3 and 2, hence 3 * 10 + 2 = 32.
        /// </summary>
        public bool Split(int whole, out int half, ref int rest)
        {
            half = whole / 2;
            rest += whole % 2;
            return true;
        }
        public int Count(string of) => of.Length;
        /// <summary>
        /// Here a script does pass placeholders for the out values, and their number picks this
        /// form over the one above. With no result of its own, the first value returned is the
        /// first out value.
        /// </summary>
        public void Count(string of, out int first, out int last) => (first, last) = (of[0] - '0', of[^1] - '0');
        public (string, int) Card() => (name, age);
        /// <summary>
        /// Values may come one by one, not at all, or as one table: 6 + 0 + 9 = 15 in the test.
        /// </summary>
        public int Sum(string label, params int[] values) => values.Sum();
        public int Most(params ReadOnlySpan<int> values) => values.IsEmpty ? 0 : values.ToArray().Max();
        public string Join(params IReadOnlyList<string>? texts) => string.Join("", texts ?? []);
        /// <summary>
        /// A script has no type arguments, so it passes the class as an ordinary argument in front
        /// of the others.
        /// </summary>
        public string Kind<T>(string end) where T : class => typeof(T).Name + end;
        public void Grow(int years)
        {
            // The age changes before the callback runs, so listeners hear the new age.
            age += years;
            onBirthday?.Invoke(age);
        }
        public string? Ask(string what) => asked?.Invoke(what);
        public void Fail() => throw new InvalidOperationException("no way");

        public class Tag
        {
            public string text = "tag";
        }
    }

    public sealed class Cat(string name) : Animal(name)
    {
        public new int lives = 9;
    }

    /// <summary>
    /// xUnit builds the test class anew for each case, so changes to the cat don't reach other
    /// cases.
    /// </summary>
    private readonly Cat cat = new("Tom") { age = 2 };

    /// <summary>
    /// Lua numbers arrive as doubles when object is asked for, hence 2.0 for an int field. Lists
    /// keep their C# indexes: marks[1] is the second item, 2, and with the length 3 gives 5.
    /// </summary>
    [Theory]
    [InlineData("x.name", "Tom")]
    [InlineData("x.age", 2.0)]
    [InlineData("x.lives", 9.0)]
    [InlineData("x:Add(1.5, 2)", 3.5)]
    [InlineData("x:Eat(2)", "int 2")]
    [InlineData("x:Eat(2.5)", "float 2.5")]
    [InlineData("x:Walk(1, 2, 3) .. x:Walk(0.5, 2, 3)", "wholeexact")]
    [InlineData("x:Eat('fish')", "text fish")]
    [InlineData("x:Eat(x)", "animal Tom")]
    [InlineData("x:Eat({ x, x })", "animals 2")]
    [InlineData("x:Feed({ 1, 2 }) .. x:Feed({ 1, 0.5 }) .. x:Feed({ 0.5, 1 })", "wholeexactexact")]
    [InlineData("x:Sleep(nil, 'there') .. x:Sleep(2) .. x:Sleep() .. x:Sleep('up')", "there8here2here8up")]
    [InlineData("x:Eat(x.mood)", "mood Calm")]
    [InlineData("x:Eat(print)", "feeder")]
    [InlineData("x:Sum('a', 1, 2, 3) + x:Sum('b') + x:Sum('c', { 4, 5 })", 15.0)]
    [InlineData("x:Most(3, 9, 4) .. x:Most() .. x:Join('a', 'b') .. x:Join({ 'c' })", "90abc")]
    [InlineData("x:Kind(Orrery.Image, '!') .. x:Kind(Orrery.Text, '?')", "Image!Text?")]
    [InlineData("x:Talk()", "hm")]
    [InlineData("x.Legs .. x:Make('Ann').name", "4Ann")]
    [InlineData("table.concat({ x:Card() }, ' ')", "Tom 2")]
    [InlineData("x.marks[1] + #x.marks", 5.0)]
    [InlineData("table.concat(x.marks:ToTable(), '+')", "1+2+3")]
    [InlineData("x.place.y + (x.place * 2).y", 6.0)]
    [InlineData("tostring(x.place + x.place * 2)", "(3, 6, 9)")]
    [InlineData("x.day.Year", 2024.0)]
    [InlineData("x.day:AddDays(1) > x.day", true)]
    [InlineData("x.mood == x.mood and x.mood:ToInt()", 1.0)]
    [InlineData("'is ' .. x.mood", "is Calm")]
    [InlineData("select('#', x:Split(7, 1))", 3.0)]
    [InlineData("select(2, x:Split(7, 1)) * 10 + select(3, x:Split(7, 1))", 32.0)]
    [InlineData("x:Count('123') .. x:Count('123', 0, 0) .. select(2, x:Count('123', 0, 0))", "313")]
    public void InstanceMembers(string expression, object expected) => Assert.Equal(expected, Eval<object>(expression, cat));

    /// <summary>
    /// An int field cuts 5.9 down to 5, an enum takes its number, and a vector can be built from a
    /// table. The changed z counts once the script assigns the vector back.
    /// </summary>
    [Fact]
    public void FieldsCanBeSetAndValuesInBoxesToo()
    {
        Script("""
            local x = ...
            x.age, x.mood, x.place = 5.9, 4, { x = 1, y = 2 }
            local place = x.place
            place.z = 9
            x.place = place
            x.marks[0] = 8
            """).With(cat).Run();
        Assert.Equal((5, Mood.Angry, new Vector3(1, 2, 9), 8), (cat.age, cat.mood, cat.place, cat.marks[0]));
    }

    [Fact]
    public void ClassesGiveStaticsNestedTypesEnumsAndObjects()
    {
        // Replace applies to the second literal alone, as a method call binds tighter than +. It
        // swaps in the enum's type, taken from a value. The nil passed to Make stands for the
        // default age, 7.
        Assert.Equal("3 4 Ann 7 tag Angry Calm Bob",
            Eval<string>(
                """table.concat({ x.born, x.Legs, x.Make('Ann').name, x.Make('A', nil).age, x.Tag().text,"""
                + """tostring(x.mood(4)), tostring(x.mood.Calm), x("Bob").name }, ' ')"""
                .Replace("x.mood", "x.Make('').mood:GetType()"), typeof(Animal)));
        Script("(...).born = 12").With(typeof(Animal)).Run();
        Assert.Equal(12, Animal.born);
        // The static field outlives this test, and the check above expects 3, so it is put back.
        Animal.born = 3;
    }

    [Fact]
    public void ScriptFunctionsAreCallbacksThatCanBeTakenAway()
    {
        // The same function is on the event twice, so the first birthday is heard as 3 3. Removing
        // it takes one away, which works only if a script function is recognised when passed
        // again; then 4 is heard once. The script can also call the field directly, with 50.
        var heard = Script("""
            local x = ...
            local heard = {}
            local function hear(age) heard[#heard + 1] = age end
            x.onBirthday = hear
            x:add_onBirthday(hear)
            x:Grow(1)
            x:remove_onBirthday(hear)
            x:Grow(1)
            x.onBirthday(50)
            x:add_asked(function(what) return what .. '!' end)
            heard[#heard + 1] = x:Ask('so')
            return table.concat(heard, ' ')
            """).With(cat).Result<string>();
        Assert.Equal("3 3 4 50 so!", heard);
    }

    [Theory]
    [InlineData("x:Fail()", "test:1: InvalidOperationException: no way")]
    [InlineData("x:Add('a', 1)", "test:1: bad argument #1 to 'Add' (number expected, got string)")]
    [InlineData("x.Add(1, 2)",
        "test:1: 'Add' must be called with ':' on its object (ClientTests.HostClassTests.Animal expected, got number)")]
    [InlineData("x:Eat(1, 2)", "test:1: no form of 'Eat' takes (number, number)")]
    [InlineData("x.nope", "test:1: ClientTests.HostClassTests.Cat has no member 'nope'")]
    [InlineData("(function() x.name = 'b' end)()", "test:1: 'name' of ClientTests.HostClassTests.Cat can't be set")]
    public void MistakesNameTheScriptLine(string expression, string message)
    {
        var error = Assert.Throws<LuaException>(() => Eval<object>($"({expression})", cat));
        // The thrown message has a stack traceback appended, which is cut off here; pcall below
        // must give the same text without one.
        Assert.Equal(message, error.Message.Split("\nstack traceback:\n")[0]);
        Assert.Equal(message, Eval<string>($"select(2, pcall(function() return ({expression}) end))", cat));
    }
}
