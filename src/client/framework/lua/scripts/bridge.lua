-- Joins scripts and host. A host function never raises an error itself: it returns `failed` and a text,
-- and the error is raised here, where no frame of the host is left to jump over.
local failed, member, class, equals, text, collected, readFile = ...
failed = failed()
local error, getmetatable, rawset, select, setmetatable, tostring, type = error, getmetatable, rawset, select, setmetatable, tostring, type
local getinfo, traceback = debug.getinfo, debug.traceback
local own = getinfo(1, "S").source
local traceMark = "\nstack traceback:\n"

-- Names the script's line, not one of this file; an error that comes with its trace has named it already.
local function raise(text)
    if text:find(traceMark, 1, true) then error(text, 0) end
    local level = 2
    local info = getinfo(level, "S")
    while info and info.source == own do
        level = level + 1
        info = getinfo(level, "S")
    end
    error(text, level)
end

-- Leaves out what is no place in a script: the lines of this file, which would only tell how the bridge works, and the host's functions.
local function clean(trace)
    return (trace:gsub("\n\thost:[^\n]*", ""):gsub("\n\t%[C%]:[^\n]*", ""))
end

local function pass(...)
    if (...) == failed then raise((select(2, ...))) end
    return ...
end

local function guard(f)
    return function(...) return pass(f(...)) end
end

member, class, equals, text, readFile = guard(member), guard(class), guard(equals), guard(text), guard(readFile)

-- The way to the members of a host class, each of which is asked for once, when a script first uses it.
local function members(id, static)
    local methods, getters, setters = {}, {}, {}

    local function index(object, key)
        local method = methods[key]
        if method then return method end
        local get = getters[key]
        if get then return pass(get(object)) end
        if type(key) ~= "string" then return object:get_Item(key) end
        local found, callable = member(id, static, key, false)
        if callable then methods[key] = guard(found) else getters[key] = found end
        return index(object, key)
    end

    local function newindex(object, key, value)
        if type(key) ~= "string" then return object:set_Item(key, value) end
        local set = setters[key]
        if not set then
            set = member(id, static, key, true)
            setters[key] = set
        end
        pass(set(object, value))
    end

    return index, newindex
end

local classes = {}

local function classTable(id)
    local known = classes[id]
    if known then return known end
    local index, newindex = members(id, true)
    known = setmetatable({}, {
        __class = id,
        __index = index,
        __newindex = newindex,
        __call = function(self, ...) return self[".ctor"](self, ...) end,
    })
    classes[id] = known
    return known
end

local operators = {
    __add = "op_Addition", __sub = "op_Subtraction", __mul = "op_Multiply", __div = "op_Division",
    __unm = "op_UnaryNegation", __lt = "op_LessThan", __le = "op_LessThanOrEqual",
}

local function concat(a, b) return tostring(a) .. tostring(b) end
local function length(object) return object.Count end
local function invoke(object, ...) return object:Invoke(...) end

-- What all objects of a host class share in the scripts.
local function metatable(id)
    local index, newindex = members(id, false)
    local meta = {
        __index = index, __newindex = newindex, __eq = equals, __tostring = text,
        __concat = concat, __len = length, __call = invoke, __gc = collected, __object = id,
    }
    for event, name in pairs(operators) do
        meta[event] = function(...) return classTable(id)[name](...) end
    end
    return meta
end

-- Host classes appear under their names when they are first used; a name that there isn't stays nil.
local function namespace(prefix)
    local absent = {}
    return function(table, key)
        if absent[key] or type(key) ~= "string" then return nil end
        local id = class(prefix .. key)
        if not id then
            absent[key] = true
            return nil
        end
        local found = id == true and setmetatable({}, { __index = namespace(prefix .. key .. ".") }) or classTable(id)
        rawset(table, key, found)
        return found
    end
end

local split = {}

local function find(path)
    local names = split[path]
    if not names then
        names = {}
        for name in path:gmatch("[^.]+") do names[#names + 1] = name end
        split[path] = names
    end
    local value = _G
    for i = 1, #names do
        if type(value) ~= "table" then return nil end
        value = value[names[i]]
    end
    return value
end

local function load(name)
    local code = readFile(name)
    if not code then return nil end
    local chunk, problem = loadstring(code, "@" .. name)
    if not chunk then error(problem, 0) end
    return chunk
end

package.loaders = {
    package.loaders[1],
    function(name) return load((name:gsub("%.", "/"))) or "\n\tno script '" .. name .. "'" end,
}

return {
    find = find,
    openClasses = function() setmetatable(_G, { __index = namespace("") }) end,
    classTable = classTable,
    metatable = metatable,
    shown = setmetatable({}, { __mode = "v" }),
    get = function(table, key) return table[key] end,

    getFunction = function(table, key)
        local f = table[key]
        if type(f) == "function" then return f end
    end,

    set = function(table, key, value) table[key] = value end,

    call = function(path, ...)
        local f = find(path)
        if type(f) == "function" then return f(...) end
    end,

    callMethod = function(object, name, ...)
        local f = object[name]
        if f then return f(object, ...) end
    end,

    bind = function(f, self) return function(...) return f(self, ...) end end,

    -- Each call runs the body up to its next wait, and tells whether there is one and which.
    routine = function(body)
        local thread = coroutine.create(body)
        return function()
            local ok, wait = coroutine.resume(thread)
            if not ok then error(traceback(thread, wait), 0) end
            return coroutine.status(thread) ~= "dead", wait
        end
    end,

    run = function(name)
        local chunk = load(name)
        if not chunk then error("script not found: " .. name, 0) end
        return chunk()
    end,

    traceback = function() return clean(traceback()) end,

    explain = function(problem)
        problem = tostring(problem)
        if problem:find(traceMark, 1, true) then return problem end
        return clean(traceback(problem, 2))
    end,
}
