--- A class whose objects the game makes with `New`. They begin empty, unless the class gets a `New` of its own.
function Class()
    local class = {}
    class.__index = class

    function class.New(ownClass) return setmetatable({}, ownClass) end
    return class
end
